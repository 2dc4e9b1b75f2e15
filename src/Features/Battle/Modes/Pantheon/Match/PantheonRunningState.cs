/*
 * Sends the lanes that still play on their run and waits until they have all answered. Both kinds
 * of answer lower the same counter, and the one that brings it to zero chooses the way out: card
 * selection for a new wave, or the fight of a sub-wave. The state leaves through these two
 * transitions and not through Exit, so both must be set before it is entered.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Both lanes wait for their next enemies.</summary>
public sealed class PantheonRunningState(IPantheonBattleLevelBehaviour battle, IGameSpeedHandler speed, IPantheonService league)
    : PantheonMatchState(battle)
{
    const string WaveBonusSource = "wave_enemies_to_spawn";

    int _waitingFor;
    /// <summary>
    /// Holds for one run, as OnExit clears it.
    /// </summary>
    bool _skipNewWaveTransition;
    Action? _subWaveTransition;
    Action? _newWaveTransition;

    public void SetSubWaveTransition(Action transition) => _subWaveTransition = transition;

    public void SetNewWaveTransition(Action transition) => _newWaveTransition = transition;

    /// <summary>The next run, and only that, leads straight to a fight.</summary>
    public void SkipNewWaveTransition() => _skipNewWaveTransition = true;

    public override void OnEnter()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        // The bonuses come before the lanes get their orders, so that the heroes set out with this
        // wave's stats.
        ApplyWaveBonuses();
        var lanes = LanesInPlay;
        _waitingFor = lanes.Count;
        // The count and the handlers of both lanes are set before the first order goes out,
        // because a lane could answer at once. With two lanes the first answer leaves 1 and the
        // second 0.
        foreach (var lane in lanes)
        {
            lane.OnSkillSelectionRequired += OnSkillSelectionRequired;
            lane.OnSubWaveFightRequired += OnSubWaveFightRequired;
        }

        foreach (var lane in lanes)
        {
            if (_skipNewWaveTransition) lane.GotoRunningStateAndFight();
            else lane.GotoRunningState();
        }
    }

    public override void OnExit()
    {
        _skipNewWaveTransition = false;
        // LanesInPlay would miss a lane that has fallen since OnEnter and leave its handlers
        // attached. Removing a handler that was not added does nothing.
        foreach (var lane in (IPantheonLaneLevelBehaviour[])[Player, Opponent])
        {
            lane.OnSkillSelectionRequired -= OnSkillSelectionRequired;
            lane.OnSubWaveFightRequired -= OnSubWaveFightRequired;
        }
    }

    void OnSkillSelectionRequired()
    {
        if (--_waitingFor == 0) _newWaveTransition?.Invoke();
    }

    void OnSubWaveFightRequired()
    {
        if (--_waitingFor == 0) _subWaveTransition?.Invoke();
    }

    void ApplyWaveBonuses()
    {
        // A bonus wave leaves the stats as the wave before it set them.
        if (Battle.IsBonusWave) return;

        var wave = Battle.WaveNumber;
        if (league.ShouldApplyPlayerStatModifiersPerWave) Apply(Player.PlayerBehavior, league.GetPlayerMetaStatsBonusForWave(wave));
        if (league.ShouldApplyBotStatModifiersPerWave) Apply(Opponent.PlayerBehavior, league.GetBotMetaStatsBonusForWave(wave));
    }

    // It replaces all that changed these stats before.
    static void Apply(UnitBehaviour hero, MetaStatsBonus? bonus)
    {
        // Without a bonus the loop is empty, and the hero keeps the modifiers it has.
        foreach (var (attribute, modifier, _) in bonus?.CreateAttributeStatModifiers(WaveBonusSource) ?? [])
        {
            hero.Stats.GetStat(attribute).RemoveAllModifiers();
            hero.Stats.AddModifier(attribute, modifier);
        }
    }
}
