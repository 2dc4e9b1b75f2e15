using Brimvale.Common.Heroes;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The tab of one kind of perk: locked until the hero's level opens one, ticked once one is equipped.</summary>
public sealed class UIHeroPerkButton : Component
{
    public EHeroPerkType PerkType;

    UITile _tile;
    SceneObject _badge;

    Action<EHeroPerkType>? _onClick;

    public void InitializeButton(IReadOnlyList<IHeroPerkServiceItem> perks, bool isSelected, Action<EHeroPerkType> onClick)
    {
        _onClick = onClick;
        _tile.Chosen = isSelected;
        _tile.Checked = perks.Any(perk => perk.IsEquipped());
        _tile.Locked = !_tile.Checked && perks.All(perk => perk.IsLocked());
        _badge.SetActive(perks.Any(perk => perk.CanBeLearnedNow()));
    }

    void BUTTON_OnClick() => _onClick?.Invoke(PerkType);
}
