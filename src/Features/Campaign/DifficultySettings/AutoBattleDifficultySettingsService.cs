/*
 * Lets an autobattler script replace the chapter's planned power. A chapter's stats need only the
 * maximum override, while its waves need the minimum too, which stands for the power of the
 * chapter before. Without them the base class answers.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.ProgressionLog;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.DifficultySettings;

/// <summary>Puts the powers that a developer's script names in the place of the chapter's.</summary>
public sealed class AutoBattleDifficultySettingsService(
    IAutoBattlerService autoBattler, DifficultySettingsConfig settings, IEconomyService economy, GameConfig config,
    IBlueStarsService blueStars, ICustomLogService? log = null, IBattleCheatsService? cheats = null)
    : DifficultySettingsService(settings, economy, config, blueStars, log, cheats)
{
    /// <summary>What one chapter usually asks for more than the one before.</summary>
    const float UsualStep = 1.5f;

    public override ScalableStats GetRequiredStatsForChapter(int chapter) =>
        autoBattler.MAX_CHAPTER_POWER_OVERRIDE is { } power ? GetStatsForPower(power) : base.GetRequiredStatsForChapter(chapter);

    public override ScalableStats GetRequiredStatsForWave(int chapter, int wave, int totalWaves, BigFloat heroATK)
    {
        // With only the maximum set, the base class works from the planned power, so the override
        // reaches the chapter's stats but not those of its waves.
        if (autoBattler is not { MAX_CHAPTER_POWER_OVERRIDE: { } power, MIN_CHAPTER_POWER_OVERRIDE: { } before })
            return base.GetRequiredStatsForWave(chapter, wave, totalWaves, heroATK);

        // An attack of 0 counts as equal to the power; taken as it is, it would bring the starting
        // power down to 0.
        if (heroATK == 0) heroATK = power;
        if (UsesNewCurve) return GetRequiredStatsForWaveFromPower(power, wave, totalWaves, heroATK);
        // The ratio here comes from the two overrides and not from the hero's attack: 300 after
        // 100 gives 300 / 100 / 1.5 = 2.
        return Eased(power, wave, Curve.FullWaveByHeroRatio(power / before / UsualStep, totalWaves), heroATK);
    }
}

public sealed class AutoBattleDifficultySettingsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IDifficultySettingsService>().To<AutoBattleDifficultySettingsService>()
        .FromSubContainer(sub => sub.Bind<DifficultySettingsConfig>().FromDefinition());
}
