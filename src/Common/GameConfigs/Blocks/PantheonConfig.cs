namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether the league mode is there, and its advertisements.</summary>
public sealed class PantheonConfig
{
    public bool IsEnabled;
    public bool FSEnabled;
    public int FSShowStartingWave = 4;
    public bool RVEnabled;
}
