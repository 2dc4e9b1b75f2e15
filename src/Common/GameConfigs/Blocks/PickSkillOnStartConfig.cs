namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The card pick at the start of a battle, and the take-all offer.</summary>
public sealed class PickSkillOnStartConfig
{
    public bool PickCardOnStart;
    public bool ForceRVAvailability;
    public int MaxWave;
}
