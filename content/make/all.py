#!/usr/bin/env python3
"""Writes all tables, timelines and language files."""
import sys

import growth, languages, people, quests, sheet, shops, skills, stages, words  # noqa: E401, E402, F401

sheet.write_tables()
skills.write_timelines()
words.write_prohibited()
sys.exit("\n".join(languages.write_languages()) or None)
