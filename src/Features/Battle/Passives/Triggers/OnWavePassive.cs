namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires once in every subwave.</summary>
public abstract class OnWavePassive : GatedPassive
{
    /// <summary>At its start rather than at its end.</summary>
    bool _onWaveStart = true;

    protected override void OnUnitInitialize()
    {
        if (_onWaveStart) _inGameEventsContainer.OnWaveOrSubWaveStart += TryTriggerEffect;
        else _inGameEventsContainer.OnWaveOrSubWaveEnd += TryTriggerEffect;
    }

    protected override void TryUnsubscribe()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart -= TryTriggerEffect;
        _inGameEventsContainer.OnWaveOrSubWaveEnd -= TryTriggerEffect;
    }
}
