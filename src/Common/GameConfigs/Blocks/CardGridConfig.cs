namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether the battle shows the picked cards in a grid.</summary>
public sealed class CardGridConfig
{
    public bool IsEnabled = true;
}
