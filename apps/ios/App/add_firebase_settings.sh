#!/bin/sh
# Puts the settings of the owner's Firebase project into the built app, if there are any. They name
# the URL scheme by which Google's sign-in returns to the app.
set -eu

settings="$SRCROOT/App/GoogleService-Info.plist"
resources="$TARGET_BUILD_DIR/$UNLOCALIZED_RESOURCES_FOLDER_PATH"
info="$TARGET_BUILD_DIR/$INFOPLIST_PATH"
schemes=":CFBundleURLTypes:0:CFBundleURLSchemes"

edit() { /usr/libexec/PlistBuddy -c "$1" "$2"; }

rm -f "$resources/GoogleService-Info.plist"
edit "Delete $schemes:1" "$info" >/dev/null 2>&1 || true
[ -f "$settings" ] || exit 0

if ! scheme=$(edit "Print :REVERSED_CLIENT_ID" "$settings" 2>/dev/null); then
  echo "error: GoogleService-Info.plist has no REVERSED_CLIENT_ID. Enable Google's sign-in in the Firebase project and download the file again."
  exit 1
fi
cp "$settings" "$resources"
edit "Add $schemes:1 string $scheme" "$info"
