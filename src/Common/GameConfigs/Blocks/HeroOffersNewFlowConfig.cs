namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Switches to the new way of offering heroes.</summary>
public sealed class HeroOffersNewFlowConfig
{
    public bool IsEnabled;
}
