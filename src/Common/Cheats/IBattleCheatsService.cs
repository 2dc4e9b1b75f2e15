using System.Numerics;

namespace Brimvale.Common.Cheats;

/// <summary>
/// The switchboard between the cheat panels and a battle: speeds and requests go one way, numbers to show go the other.
/// Only a development build binds it.
/// </summary>
public interface IBattleCheatsService
{
    event Action<float>? OnFightSpeedChangeRequested;
    event Action<float>? OnBallsSpeedChangeRequested;
    event Action<float>? OnSpeedChangeRequested;
    event Action? OnRerollSkillsRequested;
    event Action? OnWinChapterRequested;
    event Action? OnLoseChapterRequested;
    event Action? OnKillAllEnemiesRequested;
    event Action? OnGoToBossWaveRequested;
    event Action<bool>? OnNoBallsRequested;
    event Action? OnChapterPowerChanged;
    event Action? OnNetPowerChanged;
    event Action<string>? OnBCLevelInfoChanged;
    event Action<int>? OnActiveBallsCountChanged;

    // What the battle reports
    string BCLevelInfo { get; set; }
    BigInteger CurrentChapterPower { get; set; }
    BigInteger CurrentPowerMinLerp { get; set; }
    BigFloat LastLerp { get; set; }
    BigFloat CurrentNetPower { get; set; }

    /// <summary>The battle's cheat panel was opened and not closed since.</summary>
    bool BattleCheatsActivated { get; }

    float FightSpeed { get; }
    float BallsSpeed { get; }
    float SpeedMultiplier { get; }
    bool NoBallsEnabled { get; }

    /// <summary>The master switch of the four board cheats that follow.</summary>
    bool AreBounceAndCollectCheatsEnabled { get; }

    /// <summary>Blank for the usual choice of board.</summary>
    string ForcedBounceAndCollectLevelID { get; }

    /// <summary>Below 1 for the usual number.</summary>
    int ForcedBounceAndCollectBallsCount { get; }

    bool IsBounceAndCollectTopx2MultiplierEnabled { get; }
    bool IsBounceAndCollectMultipliersBoostEnabled { get; }

    void SetBattleCheatsActivated(bool active);

    /// <summary>Announces the stored speeds and switch, or the normal ones; what is stored stays.</summary>
    void ApplyBattleCheats(bool apply);

    // A speed of 0 or less is ignored.
    void SetFightSpeed(float speed);
    void SetBallsSpeed(float speed);
    void SetSpeedMultiplier(float multiplier);

    void RerollSkills();
    void WinChapter();
    void LoseChapter();
    void KillAllEnemies();
    void GoToBossWave();
    void SetNoBallsEnabled(bool enabled);
    void EnableBounceAndCollectCheats(bool enable);
    void SetForcedBounceAndCollectLevelID(string forcedLevelID);
    void SetForcedBounceAndCollectBallsCount(int ballsCount);
    void EnableBounceAndCollectTopx2Multiplier(bool enable);
    void EnableBounceAndCollectMultipliersBoost(bool enable);
    void RefreshActiveBallsCount(int activeBallsCount);
}
