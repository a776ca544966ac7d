#pragma once
#include "base/build_version.hpp"
#include "net/protocol/enums.hpp"

// What a build fixes before anything runs.
namespace BuildProcess {
ENUM(SERVER, (OPEN_SELECT_POPUP, 0) (USE_URL_TEST_ONE) (USE_URL_TEST_TWO) (USE_URL_TEST_THREE) (USE_URL_TEST_FOUR) (USE_URL_TEST_FIVE)
  (USE_URL_TEST_SIX) (USE_URL_TEST_SEVEN) (USE_URL_TEST_EIGHT) (USE_URL_TEST_NINE) (USE_URL_LIVE) (USE_URL_INSPECTGION));
ENUM(ASSET, (ASSET_DIRECT, 0) (ASSET_CDN) (ASSET_BUILTIN) (ASSET_BUILTIN_CDN));
ENUM(PLATFORM, (None, 0) (Android) (iOS));
}

// A computer with a desktop has one value of each. They are what the protocol asks for.
namespace DefineManager {
inline BuildProcess::SERVER ServerMode = BuildProcess::SERVER::USE_URL_LIVE;  // OPEN_SELECT_POPUP when started with --pick
constexpr BuildProcess::ASSET AssetMode = BuildProcess::ASSET::ASSET_BUILTIN_CDN;
constexpr bool IsIOS = false;
constexpr BuildProcess::PLATFORM BuildTarget = BuildProcess::PLATFORM::Android;
constexpr ::BillingType BillingType = ::BillingType::GOOGLE;
}
