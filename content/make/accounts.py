"""The standard player of curve.py as accounts that the game can play with: a line of JSON for each stage, as he stands before
its trial. `battle --accounts FILE` fights with them."""
import json

import curve

CRITICAL = curve.Levels(lambda n: curve.status_price(n, 500, 2, 10), 300)  # a twentieth of his gold for each of the two
# The best first; each from the stage on by which he has drawn it.
BLADE = [(84, 16), (70, 10), (56, 15), (46, 9), (34, 8), (30, 7), (27, 6), (23, 5), (1, 3), (8, 11), (15, 12)]
STAFF = [(78, 36), (62, 35), (54, 29), (48, 30), (38, 27), (34, 28), (31, 25), (26, 26), (1, 23), (14, 24)]
FRIENDS = [(58, 1009), (51, 1007), (45, 1003), (8, 1002), (38, 1004), (41, 1001)]


def best(choices, stage, count):
    return [thing for since, thing in choices if stage >= since][:count]


def account(stage, player, earned, learned):
    levels = player["levels"]
    steps, relics = int(levels["steps"]), levels["relics"] // 12
    weapon = max(1, round(player["weapon"]))
    suit = {kind: first + grade for kind, first, grade in zip(("Hat", "Top", "Bottom", "Shoes", "Glove"),
                                                              range(200, 700, 100), levels["suit"])}
    worn = {"Weapon": weapon} | suit
    owned = [i for last in worn.values() for i in range(last // 100 * 100 + 1, last + 1)]
    blade, staff, friends = best(BLADE, stage, 4), best(STAFF, stage, 4), best(FRIENDS, stage, 3)
    critical = CRITICAL.reached(earned * .05) if stage > 10 else 0
    pages = round(1 + 1.2 * (stage / 10) ** 2)
    return dict(
        playercharacter=dict(
            lv=curve.character_level(learned), overleaplv=steps, equipids=worn,
            statuslv=dict(Attack=levels["attack"], MaxHealthPoint=levels["health"], CriticalChance=critical,
                          CriticalMultiplier=critical if stage > 20 else 0, AttackPercentPlus=levels["training"]),
            enchantlv=dict(AttackPercentPlus_2=10 * steps, MaxHealthPointPercentPlus_2=10 * steps)),
        equips=[dict(tableid=i, lv=player["item"]) for i in sorted(owned)],
        skills=[dict(tableid=i, lv=pages) for i in sorted(blade + staff + [1, 2, 21, 22])],
        companions=[dict(tableid=i, lv=max(1, levels["friends"])) for i in sorted(friends)],
        relics=[dict(tableid=i, lv=relics) for i in range(1, 13) if relics],
        jewels=[dict(tableid=i, lv=levels["jewel"], rank=levels["rank"]) for i in range(1, 10) if levels["jewel"]],
        proficiency=dict(levels={i: levels["proficiency"] for i in range(1, 21) if levels["proficiency"]}),
        preset=dict(skill=[dict(contents=1, slot=0, items=[dict(style=1, tableids=blade), dict(style=2, tableids=staff)])],
                    companion=[dict(contents=1, items=friends)]),
        stage=dict(clearstageid=stage - 1, curstageid=stage))


if __name__ == "__main__":
    for stage, (_, player, earned, learned) in sorted(curve.simulate().items()):
        print(json.dumps(dict(stage=stage, attack=str(round(player["attack"])), health=str(round(player["health"])),
                              account=account(stage, player, earned, learned)), separators=(",", ":")))
