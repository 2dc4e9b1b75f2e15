namespace Brimvale.Features.Battle.GearPassives;

/// <summary>A stat grows by a percentage for every turn that the hero has had in this fight.</summary>
public abstract class GrowWithTurnsProcessor : GearProcessor
{
    int _turnsCounter;

    protected abstract StatAttribute Stat { get; }

    /// <summary>The stat that says by how much.</summary>
    protected abstract StatAttribute Increase { get; }

    string StatSourceId => GetType().Name;

    protected override void OnUnitInitialize()
    {
        Listen.TurnStart(OnTurnStarted);
        Listen.FightEnd(Reset);
        Reset();
    }

    void OnTurnStarted()
    {
        var bonus = Value(Increase) * _turnsCounter++;
        if (bonus <= 0) return;

        SetBonus(Stat, StatSourceId, bonus, StatModType.PercentAdd);
        Feedback.Play(GearCues.Power);
    }

    void Reset()
    {
        _turnsCounter = 0;
        SetBonus(Stat, StatSourceId, 0, StatModType.PercentAdd);
    }
}
