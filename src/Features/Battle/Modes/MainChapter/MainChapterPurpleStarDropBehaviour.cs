/*
 * Decides how many stars a wave drops by taking the first rule that fits. A chapter already won
 * gives none, the first three follow a fixed table, one big wave may give a single burst, and the
 * last wave gives a set amount. Other waves roll against a chance until the chapter's cap is
 * reached.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Players;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The stars of the campaign: scripted in its first chapters, then by a chance that grows along each chapter.</summary>
public sealed class MainChapterPurpleStarDropBehaviour : PurpleStarDropBehaviour
{
    const int LastScriptedChapter = 3;
    const int LastWaveStars = 2;

    IMainChapterService _chapters;
    IPlayerStatisticService _playerStatistics;

    void Construct(IMainChapterService chapters, IPlayerStatisticService playerStatistics)
    {
        _chapters = chapters;
        _playerStatistics = playerStatistics;
    }

    public override int GetWavePurpleStarAmount(int waveIndex)
    {
        var chapter = Battle.GetChapterIndex() + 1;
        // With chapter 5 won, a replay of any chapter up to 5 drops nothing.
        if (_chapters.GetTopCompletedChapter() >= chapter) return Certain(0);
        if (chapter <= LastScriptedChapter) return Certain(GetFtueAmountToDrop(chapter, waveIndex));

        var waves = Battle.GetStageInfo().Waves;
        if (chapter == Config.FirstBigWaveBurstChapterTrigger && !_chapters.FirstVSBurstHappened
            && CountEnemies(waves[waveIndex]) >= Config.FirstBigWaveBurstEnemyCountTrigger)
        {
            // Set before returning, so that later big waves fall through to the rules below.
            _chapters.FirstVSBurstHappened = true;
            return Config.FirstBigWaveBurstStarAmount;
        }

        // Stands ahead of the cap check, so the last wave pays in full even when the cap is
        // reached.
        if (waveIndex + 1 == waves.Count) return Certain(LastWaveStars);

        // The last wave's stars still lie on the ground when this one's are rolled, and they count towards the cap.
        var cap = Config.GetMainChapterMaxStars(chapter);
        if (StarsDropped >= cap) return Certain(0);

        var chance = Wallet.DroppedLastWave
            ? MathF.Max(Config.PostDropMaxDropChance, Config.MainChapterBaseDropChance)
            : Config.GetMainChapterDropChance(waveIndex + 1, waves.Count, _chapters.GetAttemptedChaptersToday() < 2, StarsDropped);
        chance += GetLoseStreakBonus();
        // The bonus can lift the sum above 1, so the report gets a clamped figure.
        ReportChance(Maths.Clamp01(chance));
        return World.Random.Value() < chance ? RollDropSize(cap) : 0;
    }

    int Certain(int stars)
    {
        // Turns an amount into a chance: 2 stars are reported as 1, none as 0.
        ReportChance(Math.Min(stars, 1));
        return stars;
    }

    float GetLoseStreakBonus() => DailyPacks.GetCollectedPurpleStarsToday() < Config.LoseStreakPSThreshold
        ? Config.LoseStreakDropBonus * _chapters.GetLoseStreak(daily: true)
        : 0;

    /// <summary>
    /// Chapters count from 1 and waves from 0, so (1, 3) is the fourth wave of the first chapter.
    /// The arms are tried in order: in chapter 3 the first two waves pay everyone, and the
    /// struggling arm adds only waves 2 to 4.
    /// </summary>
    int GetFtueAmountToDrop(int chapter, int waveIndex) => (chapter, waveIndex) switch
    {
        (1, 3) or (2, 0 or 1 or 10) or (3, 0 or 1) => 1,
        (1, 6) or (2, 14) => 2,
        (3, <= 4) when IsStruggling(chapter) => 1,
        (3, 14) when IsStruggling(chapter) => 2,
        _ => 0,
    };

    bool IsStruggling(int chapter) => _playerStatistics.GetLoseCountOnChapter(chapter - 1) > 0 || DailyPacks.UseLooserBracket();
}
