using Brimvale.Common.Battle;

namespace Brimvale.Common.Pantheon;

/// <summary>
/// Reports the course of each ranked match. The match's calls do nothing unless one was started, so a friendly match may make them too.
/// </summary>
public interface IPantheonAnalyticsService
{
    void StartGame();

    /// <summary>A new wave begins.</summary>
    void UpdateCurrentWave(bool isBonusWave);

    void RegisterCurrentWaveHeroStartHp(int heroHpStartPercent);
    void RegisterCompletedWave(int heroHpPercent, int enemyHeroHpPercent, int heroDamageTakenPercent);
    void RegisterSkillSelectionCardsShown(IReadOnlyList<string>? cardIds);
    void RegisterTakeAllShown(TakeAllData? takeAllData);
    void RegisterPickedCards(IReadOnlyList<string>? cardIds);

    /// <summary>How long the battle has gone on, and for how much of it the list of the player's cards was seen.</summary>
    void SetDeckResumeVisibilityData(float battlePhaseDurationSec, float panelVisibleDurationSec);

    /// <summary>To be called when the season has rated the match.</summary>
    void FinishGame(bool isWon, bool isForfeit);
}
