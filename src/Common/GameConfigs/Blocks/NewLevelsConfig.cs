namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>A fixed switch of the build.</summary>
public sealed class NewLevelsConfig
{
    public bool IsEnabled => false;
}
