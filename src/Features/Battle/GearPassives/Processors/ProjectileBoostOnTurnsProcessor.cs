/*
 * Counts the hero's turns in a note kept with his stats, adds a flat ProjectileCount modifier once
 * the count reaches the interval, and removes it when the turn or the fight ends.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Every so many turns the hero has more shots for one turn.</summary>
public sealed class ProjectileBoostOnTurnsProcessor : GearProcessor
{
    StatAttribute turnsIntervalStatAttribute;
    StatAttribute projectileBoostStatAttribute;
    bool _isBoostActive;

    string Source => projectileBoostStatAttribute.GetDefinitionId();

    int TurnCounter
    {
        get => Stats.Recall(Source);
        set => Stats.Note(Source, value);
    }

    protected override void OnUnitInitialize()
    {
        if (Value(turnsIntervalStatAttribute) < 1) return;

        Listen.TurnStart(OnTurnStarted);
        Listen.TurnEnd(OnTurnEnded);
        Listen.FightEnd(() => SetBoost(false));
        // Clears a boost that the saved stats of a resumed battle may still hold.
        SetBoost(false);
    }

    void OnTurnStarted()
    {
        // With an interval of 3, the third turn is boosted.
        if (++TurnCounter < (int)Value(turnsIntervalStatAttribute)) return;

        SetBoost(true);
        Feedback.Play(GearCues.Wind);
    }

    void OnTurnEnded()
    {
        // Reads the flag before SetBoost clears it; otherwise the count would never restart.
        if (_isBoostActive) TurnCounter = 0;
        SetBoost(false);
    }

    void SetBoost(bool isActive)
    {
        _isBoostActive = isActive;
        SetBonus(SA.ProjectileCount, Source, isActive ? Value(projectileBoostStatAttribute) : 0, StatModType.Flat);
    }
}
