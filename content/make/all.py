#!/usr/bin/env python3
"""Writes all tables, timelines and language files."""
import sys

import growth, languages, people, quests, sheet, shops, skills, stages, words  # noqa: E401, E402, F401

sheet.table("OpenConditionContentsUnlock", [(f"OC_STAGE_{s}", "Stage", s) for s in sorted(sheet.OPENING_STAGES)])
sheet.write_tables()
skills.write_timelines()
words.write_prohibited()
sys.exit("\n".join(languages.write_languages()) or None)
