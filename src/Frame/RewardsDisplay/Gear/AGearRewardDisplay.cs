using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A piece of gear on the ground of its rarity. A large template also has its name, its set, and a glow from epic on.</summary>
public abstract class AGearRewardDisplay : UIRewardDisplayItemBase
{
    const int FirstGlowingRarity = 3;

    protected IGearService _gear;

    protected UIGearItemVisual _tile;
    Text? _setNameText;
    Graphic? _glow;

    void Initialize(IGearService gear) => _gear = gear;

    protected void Show(IGearDefinition definition, IGearRarityDefinition rarity)
    {
        _nameText?.Key = definition.Name;
        _tile.ShowItemPreview(definition, rarity);
        _setNameText?.Key = definition.SetDefinition.GetName();
        _glow?.Color = rarity.Color.WithAlpha(rarity.Rarity >= FirstGlowingRarity ? 0.8f : 0);
    }

    protected ISGradeGearDefinition? FindSGrade(string id)
    {
        var definition = _gear.SGradeGearDefinitions.FirstOrDefault(gear => gear.GetDefinitionId() == id);
        if (definition == null) Log.Error($"Gear definition not found for id {id}");
        return definition;
    }
}
