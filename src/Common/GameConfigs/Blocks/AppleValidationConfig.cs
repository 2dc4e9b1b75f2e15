namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>While it is on, the local configuration replaces the remote one.</summary>
public sealed class AppleValidationConfig
{
    public bool ShowDemoMode;
}
