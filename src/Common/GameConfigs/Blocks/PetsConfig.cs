namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether there are pets, and at which player levels they and their builds open.</summary>
public sealed class PetsConfig
{
    public bool IsEnabled = true;
    public int MinLevel = 7;
    public int MinLevelForBuild = 10;
    public bool IsHackBalancingEnabled;
}
