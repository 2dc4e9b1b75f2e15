/*
 * Joins three things: tabs that choose a kind of perk, one section for each kind, and the rules
 * for learning and equipping. Choosing a tab shows its section and fills it with the hero's perks
 * of that kind, along with PurchaseItem and SelectItem as callbacks. While the panel is enabled, a
 * HeroWatch holds Refresh, which redraws the level, the tabs and the current section.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;

namespace Brimvale.UI.HeroesPanel;

/// <summary>One hero's perks, a tab for each kind: here they are learned and equipped.</summary>
public sealed class UIHeroPerksPanel : UIPanel<UIHeroPerksPanelData>, IHeroPerksPanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.hero_skills;

    Text _heroNameText, _heroLevelText;
    Image _heroImage;
    List<UIHeroPerkButton> _perkButtons = [];
    List<AUIHeroPerkSection> _perkSections = [];

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    ILocalizationService _texts;
    HeroShortfalls _shortfalls;
    PerkCelebration _celebration;
    HeroWatch? _watch;
    /// <summary>
    /// The kind of the open tab; Refresh redraws only this section.
    /// </summary>
    EHeroPerkType _kind;

    /// <summary>
    /// Without panel data the first hero stands in, so the hero list must not be empty.
    /// </summary>
    IHeroServiceItem Hero => _panelData?.HeroServiceItem ?? _heroes.GetHeroServiceItems()[0];

    void Construct(IHeroesService heroes, IHeroTokensService tokens, ILocalizationService texts, IInstantiator instantiator)
    {
        (_heroes, _tokens, _texts) = (heroes, tokens, texts);
        (_shortfalls, _celebration) = (instantiator.Create<HeroShortfalls>(), instantiator.Create<PerkCelebration>());
    }

    public override void OnShowStart()
    {
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, Hero.GetDefinition()).LogFailure();
        _heroNameText.Key = Hero.GetDefinition().GetNameKey();
        OnPerkTopButtonClick(_kind);
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Created on enabling and disposed of on disabling, so the two must stay paired or a
        // hidden panel would go on being refreshed.
        _watch = new HeroWatch(_heroes.GetHeroServiceItems(), _heroes, _tokens, Refresh);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _watch?.Dispose();
    }

    List<IHeroPerkServiceItem> GetPerks(EHeroPerkType kind) =>
        [.. Hero.GetPerks().Where(perk => perk.GetPerkDefinition().GetPerkType() == kind)];

    /// <summary>
    /// Throws when no section has the kind, so each tab's PerkType needs a matching section.
    /// </summary>
    IUIHeroPerkSection GetSectionForPerkType(EHeroPerkType kind) => _perkSections.First(section => section.GetPerkType() == kind);

    void OnPerkTopButtonClick(EHeroPerkType kind)
    {
        if (_perkButtons.Any(tab => tab.PerkType == kind && tab.IsSelected)) return;

        _kind = kind;
        _perkButtons.ForEach(tab => tab.SetSelected(tab.PerkType == kind));
        // Visibility comes before Initialize, because a section without perks hides itself there
        // and would otherwise be shown again.
        _perkSections.ForEach(section => section.SetVisible(section.GetPerkType() == kind));
        GetSectionForPerkType(kind).Initialize(GetPerks(kind), PurchaseItem, SelectItem);
    }

    void Refresh()
    {
        _heroLevelText.SetKey("heroes.level", Hero.GetLevel());
        UpdatePerkButtons();
        GetSectionForPerkType(_kind).Refresh();
    }

    void UpdatePerkButtons() => _perkButtons.ForEach(tab => tab.InitializeButton(GetPerks(tab.PerkType), OnPerkTopButtonClick));

    void SelectItem(IHeroPerkServiceItem perk)
    {
        GetSectionForPerkType(perk.GetPerkDefinition().GetPerkType()).SelectPerkItem(perk);
        // A perk that isn't learned is only previewed; a learned one is equipped by the same
        // click. The tabs are redrawn afterwards, since their icon depends on which perk is
        // equipped.
        if (perk.IsAcquired()) perk.EquipPerk();
        UpdatePerkButtons();
    }

    void PurchaseItem(IHeroPerkServiceItem perk, Vector2 originPosition)
    {
        if (perk.IsAcquired()) return;

        // The first obstacle decides the message: a locked hero, then too low a level, then too
        // few tokens. A perk that fails on both level and tokens therefore mentions only the
        // level.
        if (!Hero.IsUnlocked()) _shortfalls.Refuse("perks.heroLocked", _texts.GetTranslation(Hero.GetDefinition().GetNameKey()));
        else if (perk.IsLocked()) _shortfalls.Refuse("perks.tooSoon", perk.GetRequiredLevel());
        else if (!perk.GetHeroTokensCostInfo().IsAffordable()) _shortfalls.OfferTokens(perk.GetHeroTokensCostInfo());
        else perk.TryPurchase(OnPaid, Placement);

        void OnPaid(RewardPurchaseResult result)
        {
            if (!result.HasSucceeded) return;

            // Selecting again after the payment equips the new perk, as it now counts as acquired,
            // and updates the tabs before the reward panel opens. The origin was taken at the
            // click, so the stars start there even if the selection has moved since.
            SelectItem(perk);
            _celebration.Show(result, perk.GetPerkDefinition().GetPerkType(), originPosition, Placement);
        }
    }
}
