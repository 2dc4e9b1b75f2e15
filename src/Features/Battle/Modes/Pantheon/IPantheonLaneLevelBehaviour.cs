using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>One of the two lanes of a league match. The match gives the orders, and the lane answers with its events.</summary>
public interface IPantheonLaneLevelBehaviour : ILevelBehaviour
{
    /// <summary>Hero, pets and cards are ready.</summary>
    event Action? OnBattleStarted;

    event Action? OnSkillSelectionFinished;

    /// <summary>A run has ended that leads to new cards.</summary>
    event Action? OnSkillSelectionRequired;

    /// <summary>The time to choose is nearly over.</summary>
    event Action? OnSkillSelectionTimerWarningStart;

    event Action? OnSkillSelectionSkipped;

    /// <summary>A run has ended that leads straight to a fight.</summary>
    event Action? OnSubWaveFightRequired;

    event Action? OnFightFinished;
    event Action? OnFightLost;

    /// <summary>The lane disappears, because the other one goes on alone.</summary>
    event Action? OnHidingLane;

    bool IsBot { get; }
    bool IsWaveActive { get; }
    PantheonLaneId LaneId { get; }

    /// <summary>The lane's own hero, on either side. None before he has arrived.</summary>
    UnitBehaviour PlayerBehavior { get; }

    /// <summary>The hero of the other lane.</summary>
    UnitBehaviour OpponentBehavior { get; }

    IPantheonLaneLevelBehaviour OpponentLaneLevelBehaviour { get; }
    PantheonPlayerSkills PantheonPlayerSkills { get; }
    IPantheonLaneBattleService PantheonLaneBattleService { get; }
    SkillCardBehaviourHandler SkillCardBehaviourHandler { get; }
    UnitsContainer UnitsContainer { get; }

    /// <summary>The energy counter at which this lane's hex cards begin.</summary>
    HexCardVfxOriginType EnergyCounterOriginType { get; }

    void StartBattle(IHeroDefinition heroDefinition, float xEnvironmentPositionForInPlaceMode);

    /// <summary>Gives the enemies the strength from which they grow with every wave.</summary>
    void InitializeEnemiesPower(BigFloat averagePlayersPower);

    void InitializeOpponent(UnitBehaviour opponentUnitBehaviour, IPantheonLaneLevelBehaviour opponentLaneLevelBehaviour);

    /// <summary>The next enemies come, and the lane asks for a fight.</summary>
    void GotoRunningStateAndFight();

    /// <summary>The next enemies come, and the lane asks for new cards.</summary>
    void GotoRunningState();

    void GotoSelectSkillStateAndFight();
    void GotoFightState();
    void RaiseSkillSelectionTimerWarningStart();
    void RaiseSkillSelectionSkipped();

    /// <summary>The other side has fallen, and this one goes on alone.</summary>
    void ActivateBonusMode();

    void HideEnvironmentWhenOpponentInBonusMode();
    void KillAllEnemies();
    void NotifyWaveStarted();
    void NotifyWaveEnded();
    bool IsInLoseState();

    /// <summary>Adds energy.</summary>
    void AddExperienceBalls(int amount);
}
