#!/bin/sh
# borders.sh ALLOWED STEP...: prints every include that leads up, and fails if there is one. A step is a folder, or several that
# may include each other; it may include itself, the steps before it, and what is allowed to all ("base|balance").
allowed=$1
shift
up=0
for step; do
  allowed="$allowed|$(echo "$step" | tr ' ' '|')"
  grep -rsn '^#include "' $step | grep -vE "\"($allowed)/" && up=1
done
exit $up
