namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>How heroes are scaled in chapter battles.</summary>
public sealed class RevampChaptersConfig
{
    public bool EnableV6Xerp;
    public bool UseNetPowerForXerp;
}
