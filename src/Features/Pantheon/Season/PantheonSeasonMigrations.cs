using Brimvale.Common.Currencies;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Pantheon;

/// <summary>Two changes, each made once, for players who had come far before the league counted as it does.</summary>
public sealed class PantheonSeasonMigrations(PantheonSeasonRepository repository, IBlueStarsService blueStars,
    IBlueStarsPowerService power, IYellowStarsService yellowStars, IYellowStarsRewardsConfig yellowStarsConfig, ITutorialService tutorial,
    ILog log)
{
    const int SCORE_MIGRATION_3_2_3_FACTOR = 100;

    IPantheonSeasonService _season;

    /// <summary>The season makes this, and hands itself over.</summary>
    public void Initialize(IPantheonSeasonService season) => _season = season;

    /// <summary>Who is far beyond the league's opening when it opens begins with as much glory as blue stars.</summary>
    public void TryApplyExistingUserPantheonUnlockMigrationIfNeeded()
    {
        if (!repository.IsLoaded() || repository.GetExistingUserBlueStarsInitialScoreApplied()) return;
        if (!tutorial.GetIsPantheonUnlockedByYellowStars() || tutorial.GetPantheonIntroCompleted()) return;
        var margin = yellowStarsConfig.GetExistingUserPantheonYellowStarsMarginAboveUnlock();
        if (margin <= 0 || yellowStars.GetAmount() < yellowStarsConfig.GetStarsRequiredToUnlockPantheon() + margin) return;
        if (repository.GetMatchHistory().Count > 0 || _season.IsBattleInProgress()) return;
        if (_season.SetScore(Math.Max(0, blueStars.GetAmount()))) repository.SetExistingUserBlueStarsInitialScoreApplied(true);
    }

    /// <summary>Lowers a score that an older way of counting had raised beyond the player's power.</summary>
    public void TryApplyScoreMigration_3_2_3()
    {
        if (!repository.IsLoaded() || repository.GetScoreMigration_3_2_3_Applied()) return;
        var score = repository.GetScore();
        if (score == 0 && repository.GetTotalMatchesPlayed() == 0)
        {
            log.Info("[PantheonScoreMigration_3_2_3] Skipped — fresh player (no score, no matches).");
            repository.SetScoreMigration_3_2_3_Applied(true);
            return;
        }

        var stars = blueStars.GetAmount();
        var powerNow = power.GetPowerAtStars(stars);
        var adjustedPower = powerNow * SCORE_MIGRATION_3_2_3_FACTOR;
        var target = power.GetBlueStarsAtPower(adjustedPower);
        if (target >= score) log.Info($"[PantheonScoreMigration_3_2_3] Skipped — score {score} already within bracket (target={target}).");
        else
        {
            log.Info($"[PantheonScoreMigration_3_2_3] blueStars={stars}, power={powerNow}, adjustedPower={adjustedPower}, "
                + $"oldScore={score}, targetScore={target}");
            if (!_season.SetScore(target))
            {
                log.Error("[PantheonScoreMigration_3_2_3] SetScore failed, migration will retry next launch.");
                return;
            }
        }

        repository.SetScoreMigration_3_2_3_Applied(true);
    }
}
