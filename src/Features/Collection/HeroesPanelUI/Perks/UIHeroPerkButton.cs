using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The tab of one kind of perk: locked until the hero's level opens one, and with the picture of the equipped one.</summary>
public sealed class UIHeroPerkButton : Component
{
    public EHeroPerkType PerkType;

    UITile _tile;
    SceneObject _badge;

    /// <summary>Shown while no perk of the kind is equipped.</summary>
    string _kindIcon = "";

    Action<EHeroPerkType>? _onClick;

    public bool IsSelected => _tile.Chosen;

    public void InitializeButton(IReadOnlyList<IHeroPerkServiceItem> perks, Action<EHeroPerkType> onClick)
    {
        var equipped = perks.FirstOrDefault(perk => perk.IsEquipped())?.GetPerkDefinition();
        _onClick = onClick;
        _tile.Icon = equipped == null ? _kindIcon : IconOf(equipped);
        _tile.Checked = equipped != null;
        _tile.Locked = equipped == null && perks.All(perk => perk.IsLocked());
        _badge.SetActive(perks.Any(perk => perk.CanBeLearnedNow()));
    }

    public void SetSelected(bool isSelected) => _tile.Chosen = isSelected;

    // All bonuses count together, so their tab shows none of them in particular.
    string IconOf(IHeroPerkDefinition perk) => perk switch
    {
        IHeroBonusDefinition => _kindIcon,
        IHeroCardPerkDefinition card => card.GetSkill().GetIcon(),
        _ => perk.GetIcon(),
    };

    void BUTTON_OnClick() => _onClick?.Invoke(PerkType);
}
