namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Without the improvements the power display multiplies its numbers by 100.</summary>
public sealed class BSPanelConfig
{
    public bool EnableImprovements;
}
