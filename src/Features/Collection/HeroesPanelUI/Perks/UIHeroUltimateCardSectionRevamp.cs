/*
 * Shows a single card instead of a row of tiles. The card and texts are set when the perk is
 * selected, so a plain Refresh changes only the button, the learned mark and the lock.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.UI.Cards;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The hero's ultimate card, in full.</summary>
public sealed class UIHeroUltimateCardSectionRevamp : AUIHeroPerkSection
{
    RevampUISkillCardItemWithStats _skillCardItemWithStats;
    SceneObject _lockedOverlay;

    protected override Vector2 Origin => _skillCardItemWithStats.Transform.Position;

    public override EHeroPerkType GetPerkType() => EHeroPerkType.UltimateCard;

    public override void SelectPerkItem(IHeroPerkServiceItem perk)
    {
        // The cast requires each perk given to this page to be an ultimate card.
        var card = ((IUltimateCardDefinition)perk.GetPerkDefinition()).GetSkill();
        _skillCardItemWithStats.ShowSkill(card, currentActivationsCount: 0, level: 0, defenseFactor: 1);
        _perkNameText.Value = card.GetName(_texts);
        _perkDescriptionText.SetKey("perks.ultimate.text", card.GetName(_texts));
        // The base stores the perk and refreshes, which reaches UpdateLayout below.
        base.SelectPerkItem(perk);
    }

    protected override void UpdateLayout(IHeroPerkServiceItem selected) => _lockedOverlay.SetActive(selected.IsLocked());
}
