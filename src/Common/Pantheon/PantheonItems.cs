namespace Brimvale.Common.Pantheon;

/// <summary>A slot for a card that a hero takes into every league battle.</summary>
public interface IPantheonHeroSelectedCardSlotServiceItem
{
    string HeroId { get; }
    int SlotIndex { get; }
    string? EquippedCardDefinitionId { get; }
}

/// <summary>A charm that a league unit can carry.</summary>
public interface IPantheonUnitModifierServiceItem
{
    string DefinitionId { get; }
}

/// <summary>A league unit's slot for a charm.</summary>
public interface IPantheonUnitModifierSlotServiceItem
{
    int SlotIndex { get; }
    int Level { get; }
}
