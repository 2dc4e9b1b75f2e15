/*
 * Builds one tile for each perk and keeps the tiles' selection in step with the perk shown in
 * full. A click on a tile goes out through onPerkItemClicked and only changes the selection when
 * the owner calls SelectPerkItem back.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's perks of one kind side by side, and the selected one in full.</summary>
public sealed class UIHeroPerkSection : AUIHeroPerkSection
{
    EHeroPerkType _perkType;
    Template _perkItemTemplate;
    SceneObject _perkItemsContainer;

    readonly List<UIHeroSectionPerkItem> _perkItems = [];
    IInstantiator _instantiator;

    /// <summary>
    /// Throws if no tile is selected, so it may be read only after a perk from the current list has
    /// been selected.
    /// </summary>
    protected override Vector2 Origin => _perkItems.First(item => item.IsSelected).Transform.Position;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override EHeroPerkType GetPerkType() => _perkType;

    public override void Initialize(IReadOnlyList<IHeroPerkServiceItem> perkServiceItems,
        Action<IHeroPerkServiceItem, Vector2> onPurchaseClick, Action<IHeroPerkServiceItem> onPerkItemClicked)
    {
        // The list is rebuilt on each call, so the old tiles must be destroyed first or they would
        // stay in the container.
        _perkItems.ForEach(item => item.Object.Destroy());
        _perkItems.Clear();
        foreach (var perk in perkServiceItems)
        {
            _perkItems.Add(_instantiator.Instantiate<UIHeroSectionPerkItem>(_perkItemTemplate, _perkItemsContainer));
            _perkItems[^1].Initialize(perk, item => onPerkItemClicked(item.Perk));
        }

        // Must come last: the base selects a perk, which runs the override below, and that needs
        // the new tiles to mark one of them.
        base.Initialize(perkServiceItems, onPurchaseClick, onPerkItemClicked);
    }

    public override void SelectPerkItem(IHeroPerkServiceItem perk)
    {
        // Compares references, so the perk must be the same object that Initialize received.
        _perkItems.ForEach(item => item.SetSelected(item.Perk == perk));
        base.SelectPerkItem(perk);
    }

    protected override void UpdateLayout(IHeroPerkServiceItem selected)
    {
        var perk = selected.GetPerkDefinition();
        _perkItems.ForEach(item => item.Refresh());
        _perkNameText.Value = perk.GetName(_texts);
        if (perk is IPermaCardDefinition card) _perkDescriptionText.SetKey("perks.permaCard.text", card.GetSkill().GetName(_texts));
        else _perkDescriptionText.Value = perk.GetDescription(_texts);
    }
}
