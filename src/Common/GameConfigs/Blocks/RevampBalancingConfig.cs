namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Replaces the required power of each chapter (a list with commas) and tunes how difficulty eases.</summary>
public sealed class RevampBalancingConfig
{
    public string ChapterPowerCSV = "";
    public float DifficultyLerpPowerDecrease;
    public float DifficultyLerpMinRatio;
}
