using Brimvale.Engine.Storage;

namespace Zarnok.Ombra.Internal;

/// <summary>A tester's two switches, which the library is given at every start.</summary>
public sealed class OmbraPreferences(IStoredSettings settings)
{
    const string TestAdsKey = "ombra_test_ads_enabled", DebugModeKey = "ombra_debug_mode_enabled";

    public bool IsTestAdsEnabled { get => settings.GetInt(TestAdsKey) == 1; set => settings.SetBool(TestAdsKey, value); }
    public bool IsDebugModeEnabled { get => settings.GetInt(DebugModeKey) == 1; set => settings.SetBool(DebugModeKey, value); }
}
