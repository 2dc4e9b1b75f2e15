/*
 * Holds one lane's developer switches and passes its requests on. The switches are plain values
 * for others to read, while losing the chapter and killing all enemies are events that do nothing
 * unless somebody listens. Only the fight speed also goes to the service shared by all battles.
 */
using Brimvale.Common.Cheats;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What developers ask of one lane. It ends with the match, but for the speed, which is the same in every battle.</summary>
public sealed class PantheonBattleLaneCheatsService(IBattleCheatsService battleCheats) : IPantheonBattleLaneCheatsService
{
    public event Action<float>? OnFightSpeedChangeRequested;
    public event Action? OnLoseChapterRequested;
    public event Action? OnKillAllEnemiesRequested;

    public bool BattleCheatsActivated { get; private set; }
    public float FightSpeed { get; private set; } = 1;
    public bool AlwaysWinWaveEnabled { get; private set; }
    public bool SkipSkillsSelection { get; private set; }

    public void SetBattleCheatsActivated(bool active) => BattleCheatsActivated = active;

    public void SetFightSpeed(float speed)
    {
        // Stored and shared before the event is raised, so listeners that read either one already
        // find the new speed.
        FightSpeed = speed;
        battleCheats.SetFightSpeed(speed);
        OnFightSpeedChangeRequested?.Invoke(speed);
    }

    public void LoseChapter() => OnLoseChapterRequested?.Invoke();
    public void KillAllEnemies() => OnKillAllEnemiesRequested?.Invoke();
    public void SetAlwaysWinWaveEnabled(bool enabled) => AlwaysWinWaveEnabled = enabled;
    public void SetSkipSkillsSelection(bool enabled) => SkipSkillsSelection = enabled;
}
