/*
 * Turns a chapter's required power into stats and eases them for the early waves.
 * GetRequiredStatsForWave gives tutorial chapters their full stats, and sends others either to the
 * new power curve or to Eased, which scales damage alone. The economy service supplies the powers
 * and curve settings, and WaveCurve does the arithmetic. The optional cheats service is only
 * written to here, as a record of the last easing.
 */
using System.Numerics;
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.ProgressionLog;

namespace Brimvale.Features.DifficultySettings;

public class DifficultySettingsService(
    DifficultySettingsConfig settings, IEconomyService economy, GameConfig config,
    IBlueStarsService blueStars, ICustomLogService? log = null, IBattleCheatsService? cheats = null) : IDifficultySettingsService
{
    const int LastTutorialChapterIndex = 3;
    const int FirstPackChapterIndex = 2;

    /// <summary>
    /// Built on each read, so it follows the economy service's current settings.
    /// </summary>
    protected WaveCurve Curve => new(economy.GetDifficultyLerpMinRatio(), economy.GetDifficultyLerpPowerDecrease());

    protected bool UsesNewCurve => config.RevampChaptersConfig.EnableV6Xerp;

    public float GetArmorInfluence() => settings.ArmorInfluence;
    public bool IsTestWithoutScalers() => settings.TestWithoutScalers;
    public bool IsUseTestChapter() => settings.UseTestChapter;

    public ScalableStats GetStatsForPower(BigFloat power) => new(this, power, economy, log);
    /// <summary>
    /// Not virtual, so the tutorial path keeps the planned power even where a subclass overrides
    /// GetRequiredStatsForChapter.
    /// </summary>
    public ScalableStats GetRequiredStatsForChapterIndex(int chapterIndex) => GetStatsForPower(economy.GetRequiredPower(chapterIndex));
    public virtual ScalableStats GetRequiredStatsForChapter(int chapter) => GetRequiredStatsForChapterIndex(chapter);
    public ScalableStats GetScalableStats(RuntimeStatsContainer stats) =>
        new(this, economy, stats[SA.Health], stats[SA.Attack], stats[SA.Defense]);

    public ScalableStats GetScalableStatsWithBaseValue(RuntimeStatsContainer stats) =>
        new(this, economy, stats.GetStat(SA.Health).BaseValue, stats.GetStat(SA.Attack).BaseValue, stats.GetStat(SA.Defense).BaseValue);

    /// <summary>
    /// Finds the first chapter whose required power is at least the given one: with 100, 150 and
    /// 225, a power of 150 gives 1 and 151 gives 2. The loop relies on the required power growing
    /// past its last row.
    /// </summary>
    public int GetChapterFromPower(BigInteger power)
    {
        var index = 0;
        while (economy.GetRequiredPower(index) < power) index++;
        return index;
    }

    public virtual ScalableStats GetRequiredStatsForWave(int chapter, int wave, int totalWaves, BigFloat heroATK)
    {
        // Set first, so that the tutorial's early return also reports full strength.
        cheats?.LastLerp = 1;
        if (IsInTutorial(chapter)) return GetRequiredStatsForChapterIndex(chapter);
        BigFloat power = economy.GetRequiredPower(chapter);
        if (UsesNewCurve) return GetRequiredStatsForWaveFromPower(power, wave, totalWaves, heroATK);

        // Counts the step up in powers of 1.5: from 100 to 225 is 2, which puts full power at wave
        // 2 * 2 + 3 = 7 if there are at least 9 waves. Chapters 0 and 1 have returned as tutorial,
        // so chapter - 1 is at least 1.
        var step = (float)(BigFloat.NaturalLog(power / economy.GetRequiredPower(chapter - 1)) / Math.Log(1.5));
        return Eased(power, wave, WaveCurve.FullWaveByChapterStep(step, totalWaves), heroATK == 0 ? power : heroATK);
    }

    public ScalableStats GetRequiredStatsForWaveFromPower(BigFloat power, int wave, int totalWaves, BigFloat heroATK)
    {
        if (heroATK == 0) heroATK = power;
        if (UsesNewCurve)
        {
            var eased = Curve.PowerV6(heroATK, power, wave, totalWaves);
            cheats?.CurrentPowerMinLerp = (BigInteger)Curve.StartPower(power, heroATK);
            cheats?.LastLerp = eased / power;
            return GetStatsForPower(eased);
        }

        // The clamp keeps the quotient of two big numbers above 0 and within a float's range.
        var ratio = (float)BigFloat.Clamp(heroATK / power, 1e-15f, 1e15f);
        return Eased(power, wave, Curve.FullWaveByHeroRatio(ratio, totalWaves), heroATK);
    }

    /// <summary>
    /// Chapter 2 leaves the tutorial only while the player has no blue stars.
    /// </summary>
    bool IsInTutorial(int chapterIndex) =>
        chapterIndex <= LastTutorialChapterIndex && (chapterIndex != FirstPackChapterIndex || blueStars.GetAmount() != 0);

    // Only the damage is eased, which is what the enemies' health follows: early waves fall sooner but hit as hard.
    protected ScalableStats Eased(BigFloat power, int wave, int fullWave, BigFloat heroAttack)
    {
        var stats = GetStatsForPower(power);
        var startPower = Curve.StartPower(power, heroAttack);
        // With a minimum ratio of 0.23 and a decrease of 0.68, a power of 1000 and an attack of
        // 100 start at 100 / 0.23 * 0.68, about 296, so wave 0 has 0.296 of the damage; an attack
        // of 500 starts at 0.68.
        var share = WaveCurve.LerpToOne(wave, fullWave, BigFloat.ClampToFloat(startPower / power));
        cheats?.CurrentPowerMinLerp = (BigInteger)startPower;
        cheats?.LastLerp = share;
        stats.Damage = BigFloat.Max(stats.Damage * share, ScalableStats.DefaultDamage);
        return stats;
    }
}
