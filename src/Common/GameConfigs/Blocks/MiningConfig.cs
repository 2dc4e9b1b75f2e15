namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether mining is there, and where it is entered.</summary>
public sealed class MiningConfig
{
    public bool IsEnabled;
    public bool PlaceInPetsScreen = true;
}
