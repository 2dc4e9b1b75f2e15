namespace Brimvale.Features.Battle.Units;

/// <summary>A component on or under a unit that answers battle events by changing stats or hits.</summary>
public abstract class UnitPassive : Component
{
    protected DamageTagsDefinitionsProvider _damageTagsProvider;
    protected InGameEventsContainer _inGameEventsContainer;
    protected IBattleDeckVFXService _battleDeckVFXService;
    protected UnitBehaviour _unit;

    protected AttackableBehaviour Attackable => field ??= _unit.GetComponent<AttackableBehaviour>()!;

    void Construct(InGameEventsContainer events, DamageTagsDefinitionsProvider tags,
        IBattleDeckVFXService deckEffects)
    {
        _inGameEventsContainer = events;
        _damageTagsProvider = tags;
        _battleDeckVFXService = deckEffects;
    }

    protected override void OnCreated() => _unit = UnitBehaviour.Of(this);

    /// <summary>Lets the cards behind one of the unit's stats show that they have just acted.</summary>
    protected void FlashCards(StatAttribute attribute) => _battleDeckVFXService.Trigger(_unit.Stats.GetStat(attribute));

    /// <summary>Makes the cards behind a stat flash whenever a boost in its name does something.</summary>
    protected void CreditCardsOf(StatAttribute attribute) =>
        _battleDeckVFXService.RegisterStatAttribute(attribute.GetDefinitionId(), _unit.Stats.GetStat(attribute));

    /// <summary>Heals the unit, visibly, by so many percent of its maximum health.</summary>
    protected void HealPercent(BigFloat percent)
    {
        if (percent > 0) Attackable.AddHealth(_unit.GetMaxHealth() * percent / 100, showText: true, applyHealthEfficiency: true);
    }
}
