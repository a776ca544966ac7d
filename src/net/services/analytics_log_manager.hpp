#pragma once
#include "balance/common_enums.hpp"
#include "balance/enums.hpp"
#include "core/singleton_component.hpp"

#include <deque>

// Notes what players use, for the game's developers: one event a frame, into a file of this computer and nowhere else.
class AnalyticsLogManager : public SingletonComponent<AnalyticsLogManager> {
 public:
  void SetLog(const std::string& _name) { m_queue.push_back(_name); }
  void SetErrorReporting(int32_t _area, int64_t _playerId, const std::string& _nickname);  // who played, for a crash report

  void F_Open() { SetLog("F_Open"); }
  void F_Terms_Agree() { SetLog("F_Terms_Agree"); }
  void F_Account_Make() { SetLog("F_Account_Make"); }
  void F_Down_Res_Ask() { SetLog("F_Down_Res_Ask"); }
  void F_Down_Res_Start() { SetLog("F_Down_Res_Start"); }
  void F_Down_Res() { SetLog("F_Down_Res"); }
  void F_Prol_Load() { SetLog("F_Prol_Load"); }
  void F_Game_In() { SetLog("F_Game_In"); }
  void F_Use_Ad() { SetLog("F_Use_Ad"); }
  void F_Use_Sleep() { SetLog("F_Use_Sleep"); }
  void F_Use_Offline() { SetLog("F_Use_Offline"); }
  void F_Use_Preset() { SetLog("F_Use_Preset"); }
  void F_Use_Chat() { SetLog("F_Use_Chat"); }
  void F_Use_Equip(EquipmentType _type, GeneralGradeType _grade, int32_t _subGrade);

  void Use_D(ContentsType _contents);
  void Use_G(GachaType _gacha, int32_t _amount, bool _isAd);
  void F_Stage(int32_t _stageId, bool _isWin);
  void F_D_BossBattle(int32_t _difficulty);
  void F_D_GrowDungeon(int32_t _killCount);  // one for each ten kills, the most first
  void F_D_EquipmentDungeon(int32_t _stage, bool _isWin);
  void F_D_OverleapDungeon(int32_t _stage, bool _isWin);
  void F_D_CompanionDungeon(int32_t _stage, bool _isWin);
  void F_D_CompanionDungeon_Likability(int32_t _companionId);

  void Use_Quest_Daily() { SetLog("Use_Quest_Daily"); }  // all of the day's quests are done
  void Use_Quest_Weekly() { SetLog("Use_Quest_Weekly"); }
  void F_Guide(int32_t _number);
  void Use_Ad_Count(int64_t _count);
  void Use_Ad_Shop(int32_t _shopId, int64_t _count);
  void Use_Ad_Pass(int32_t _passId, int64_t _count);
  void Use_Ad_Buff(int32_t _buffId, int64_t _count);
  void Use_Ad_OfflineReward() { SetLog("Use_Ad_OfflineReward"); }
  void Set_Shop_AnalyticsKey(const std::string& _key) { SetLog(_key); }

 private:
  void ReleaseInstance() override;  // what waits is written, too
  void OnFrame() override;
  void WriteNext();

  std::deque<std::string> m_queue;

  FIELDS(AnalyticsLogManager, SingletonComponent<AnalyticsLogManager>);
};
