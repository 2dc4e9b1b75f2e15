using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Pays out attack that was promised for the next wave, and moves up what was promised for the one after.</summary>
public sealed class AttackBoostNextRoundPassive : UnitPassive
{
    IMainChaptersBattleService? _battle;

    // Only the campaign has boss waves.
    void Construct(IMainChaptersBattleService? battle = null) => _battle = battle;

    protected override void OnEnabled()
    {
        _inGameEventsContainer.OnStartWaveBattle += OnWaveStart;
        _inGameEventsContainer.OnEndWaveBattle += OnWaveEnd;
    }

    protected override void OnDisabled()
    {
        _inGameEventsContainer.OnStartWaveBattle -= OnWaveStart;
        _inGameEventsContainer.OnEndWaveBattle -= OnWaveEnd;
    }

    void OnWaveStart()
    {
        var boost = _unit.GetStat(SA.AttackBoostNextRound);
        if (_battle?.IsCurrentWaveIsBoss() == true) boost = BigFloat.Max(boost, _unit.GetStat(SA.AttackBoostOnBossInNextRounds));

        // Set rather than added, because a wave starts again after a revive.
        _unit.SetBoost(SA.Attack, SA.AttackBoostNextRound, BigFloat.Max(boost, 0), StatModType.PercentAdd);
        if (boost > 0) FlashCards(SA.AttackBoostNextRound);
    }

    void OnWaveEnd()
    {
        _unit.RemoveBoosts(SA.Attack, SA.AttackBoostNextRound);
        _unit.SetStat(SA.AttackBoostNextRound, 0);
        MoveUp(SA.AttackBoostInTwoRounds, SA.AttackBoostNextRound);
        MoveUp(SA.AttackBoostOnBossInTwoRounds, SA.AttackBoostOnBossInNextRounds);
    }

    void MoveUp(StatAttribute from, StatAttribute to)
    {
        if (_unit.GetStat(from) <= 0) return;

        _unit.SetStat(to, _unit.GetStat(from));
        _unit.SetStat(from, 0);
    }
}
