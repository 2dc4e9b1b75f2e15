namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>A fixed switch of the build.</summary>
public sealed class DeckBuildingConfig
{
    public bool IsEnabled => false;
}
