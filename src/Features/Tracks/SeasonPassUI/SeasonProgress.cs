using Brimvale.Common.SeasonPass;

namespace Brimvale.UI.SeasonPass;

/// <summary>Where an amount of points stands on the track, as the bars show it: past the last level, they are full.</summary>
public readonly record struct SeasonProgress(int Level, string XPText, float Share)
{
    public string LevelText => Level == 0 ? "★" : Level.ToString("00");

    public static SeasonProgress Of(ISeasonPassService pass, int xp)
    {
        var level = pass.GetLevelForXP(xp);
        if (level >= pass.GetLevelsCount()) return new(pass.GetLevelsCount(), "", 1);
        var (gained, needed) = (xp - pass.GetLevelStartXP(level), pass.GetLevelUpXP(level));
        return new(level, $"{gained}/{needed}", needed < 1 ? 0 : (float)gained / needed);
    }
}
