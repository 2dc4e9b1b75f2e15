/*
 * Stands between the cheat panels and the battle, and remembers the chosen settings. Wishes go out
 * as events whose names end in Requested, and figures come back through properties whose setters
 * raise a Changed event. Speeds and the ball switch are stored before their event is raised, so
 * they outlast a moment in which nobody listens, and ApplyBattleCheats can send them again.
 * One-off actions such as WinChapter are not stored.
 */
using System.Numerics;

namespace Brimvale.Features.Cheats;

public sealed class BattleCheatsService : IBattleCheatsService
{
    public event Action<float>? OnFightSpeedChangeRequested;
    public event Action<float>? OnBallsSpeedChangeRequested;
    public event Action<float>? OnSpeedChangeRequested;
    public event Action? OnRerollSkillsRequested;
    public event Action? OnWinChapterRequested;
    public event Action? OnLoseChapterRequested;
    public event Action? OnKillAllEnemiesRequested;
    public event Action? OnGoToBossWaveRequested;
    public event Action<bool>? OnNoBallsRequested;
    public event Action? OnChapterPowerChanged;
    public event Action? OnNetPowerChanged;
    public event Action<string>? OnBCLevelInfoChanged;
    public event Action<int>? OnActiveBallsCountChanged;

    public string BCLevelInfo
    {
        get;
        set
        {
            // Raised on every assignment, even when the text is the same as before.
            field = value;
            OnBCLevelInfoChanged?.Invoke(value);
        }
    } = "";

    public BigInteger CurrentChapterPower
    {
        get;
        set
        {
            // Stored before the event, which carries no value: BattleCheatsPanel reads the new
            // power back from here.
            field = value;
            OnChapterPowerChanged?.Invoke();
        }
    }

    public BigFloat CurrentNetPower
    {
        get;
        set
        {
            field = value;
            OnNetPowerChanged?.Invoke();
        }
    }

    public BigInteger CurrentPowerMinLerp { get; set; }
    public BigFloat LastLerp { get; set; }
    public bool BattleCheatsActivated { get; private set; }
    /// <summary>
    /// 1 is the normal speed, the same value that ApplyBattleCheats sends when cheats are off.
    /// </summary>
    public float FightSpeed { get; private set; } = 1;
    public float BallsSpeed { get; private set; } = 1;
    public float SpeedMultiplier { get; private set; } = 1;
    public bool NoBallsEnabled { get; private set; }
    public bool AreBounceAndCollectCheatsEnabled { get; private set; }
    public string ForcedBounceAndCollectLevelID { get; private set; } = "";
    public int ForcedBounceAndCollectBallsCount { get; private set; } = -1;
    public bool IsBounceAndCollectTopx2MultiplierEnabled { get; private set; }
    public bool IsBounceAndCollectMultipliersBoostEnabled { get; private set; }

    /// <summary>
    /// Sends the settings without changing them. With FightSpeed at 2, false requests 1, and a
    /// later true requests 2 again.
    /// </summary>
    public void ApplyBattleCheats(bool apply)
    {
        OnFightSpeedChangeRequested?.Invoke(apply ? FightSpeed : 1);
        OnBallsSpeedChangeRequested?.Invoke(apply ? BallsSpeed : 1);
        OnSpeedChangeRequested?.Invoke(apply ? SpeedMultiplier : 1);
        OnNoBallsRequested?.Invoke(apply && NoBallsEnabled);
    }

    public void SetFightSpeed(float speed)
    {
        // A refused speed changes nothing and raises nothing, so the last good one stays in force.
        if (!IsSpeed(speed)) return;
        FightSpeed = speed;
        OnFightSpeedChangeRequested?.Invoke(speed);
    }

    public void SetBallsSpeed(float speed)
    {
        if (!IsSpeed(speed)) return;
        BallsSpeed = speed;
        OnBallsSpeedChangeRequested?.Invoke(speed);
    }

    public void SetSpeedMultiplier(float multiplier)
    {
        if (!IsSpeed(multiplier)) return;
        SpeedMultiplier = multiplier;
        OnSpeedChangeRequested?.Invoke(multiplier);
    }

    public void SetNoBallsEnabled(bool enabled)
    {
        // Kept even without a listener, for the next ApplyBattleCheats and for the toggle of the
        // panel.
        NoBallsEnabled = enabled;
        OnNoBallsRequested?.Invoke(enabled);
    }

    /// <summary>
    /// Only sets the flag. No event follows, so whoever depends on it has to read it.
    /// </summary>
    public void SetBattleCheatsActivated(bool active) => BattleCheatsActivated = active;
    /// <summary>
    /// This and the next four are lost if nobody is subscribed at that moment.
    /// </summary>
    public void RerollSkills() => OnRerollSkillsRequested?.Invoke();
    public void WinChapter() => OnWinChapterRequested?.Invoke();
    public void LoseChapter() => OnLoseChapterRequested?.Invoke();
    public void KillAllEnemies() => OnKillAllEnemiesRequested?.Invoke();
    public void GoToBossWave() => OnGoToBossWaveRequested?.Invoke();
    /// <summary>
    /// The settings for bounce and collect raise no event; they count from the next time they are
    /// read.
    /// </summary>
    public void EnableBounceAndCollectCheats(bool enable) => AreBounceAndCollectCheatsEnabled = enable;
    public void SetForcedBounceAndCollectLevelID(string forcedLevelID) => ForcedBounceAndCollectLevelID = forcedLevelID;
    public void SetForcedBounceAndCollectBallsCount(int ballsCount) => ForcedBounceAndCollectBallsCount = ballsCount;
    public void EnableBounceAndCollectTopx2Multiplier(bool enable) => IsBounceAndCollectTopx2MultiplierEnabled = enable;
    public void EnableBounceAndCollectMultipliersBoost(bool enable) => IsBounceAndCollectMultipliersBoostEnabled = enable;
    /// <summary>
    /// Passed on but not kept, so a late subscriber knows no count until the next call.
    /// </summary>
    public void RefreshActiveBallsCount(int activeBallsCount) => OnActiveBallsCountChanged?.Invoke(activeBallsCount);

    /// <summary>
    /// NaN fails the comparison, and infinity, which would pass it, fails the second test.
    /// </summary>
    static bool IsSpeed(float speed) => speed > 0 && float.IsFinite(speed);
}
