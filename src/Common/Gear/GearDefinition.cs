using Brimvale.Common.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>A kind of gear item.</summary>
public interface IGearDefinition : IDefinitionIdProvider
{
    /// <summary>A text key: translate it where it is shown.</summary>
    string Name { get; }

    string Icon { get; }
    string IconOutline { get; }
    GearSlotType SlotType { get; }

    /// <summary>The main stat, which grows with the item's level.</summary>
    StatAttribute StatAttribute { get; }

    float StatMultiplier { get; }
    IGearSetDefinition SetDefinition { get; }
    MilestoneTable MilestoneTable { get; }

    /// <summary>What an item gains at each rarity.</summary>
    IReadOnlyList<IGearRarityBonus> RarityBonuses { get; }
}

public class GearDefinition : ScriptableObjectWithId, IGearDefinition
{
    string _gearName = "";
    GearSetDefinition _setDefinition;
    List<GearRarityBonus> _revampRarityBonuses = [];

    public string Name => _gearName;
    public string Icon { get; init; } = "";
    public string IconOutline { get; init; } = "";
    public GearSlotType SlotType { get; init; }
    public StatAttribute StatAttribute { get; init; }
    public float StatMultiplier { get; init; }
    public IGearSetDefinition SetDefinition => _setDefinition;
    public MilestoneTable MilestoneTable { get; init; } = new();
    public IReadOnlyList<IGearRarityBonus> RarityBonuses => _revampRarityBonuses;
}
