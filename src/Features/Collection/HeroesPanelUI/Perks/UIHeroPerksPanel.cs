using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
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
    UIHeroPerkSection _section;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    HeroShortfalls _shortfalls;
    IYellowStarsService _yellowStars;
    IYellowStarsAnimationService _yellowStarsAnimation;
    IYellowStarsRewardsConfig? _yellowStarsConfig;
    HeroWatch? _watch;
    EHeroPerkType _kind;
    IHeroPerkServiceItem? _selected;

    IHeroServiceItem Hero => _panelData.HeroServiceItem;

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IInstantiator instantiator) =>
        (_heroes, _tokens, _shortfalls) = (heroes, tokens, instantiator.Create<HeroShortfalls>());

    void Construct(IYellowStarsService stars, IYellowStarsAnimationService fly, IYellowStarsRewardsConfig? table = null) =>
        (_yellowStars, _yellowStarsAnimation, _yellowStarsConfig) = (stars, fly, table);

    public override void OnShowStart()
    {
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, Hero.GetDefinition()).LogFailure();
        _heroNameText.Value = Hero.GetDefinition().GetName();
        OnPerkTopButtonClick(_kind);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _watch = new HeroWatch(_heroes.GetHeroServiceItems(), _heroes, _tokens, Refresh);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _watch?.Dispose();
    }

    List<IHeroPerkServiceItem> GetPerks(EHeroPerkType kind) =>
        [.. Hero.GetPerks().Where(perk => perk.GetPerkDefinition().GetPerkType() == kind)];

    void OnPerkTopButtonClick(EHeroPerkType kind)
    {
        var perks = GetPerks(kind);
        (_kind, _selected) = (kind, perks.Find(perk => perk.IsEquipped()) ?? perks.FirstOrDefault());
        Refresh();
    }

    void Refresh()
    {
        _heroLevelText.SetKey("heroes.level", Hero.GetLevel());
        foreach (var tab in _perkButtons) tab.InitializeButton(GetPerks(tab.PerkType), tab.PerkType == _kind, OnPerkTopButtonClick);
        _section.Show(_selected, hasOthers: GetPerks(_kind).Count > 1);
    }

    /// <summary>Goes to the kind's next perk, and equips it if it is learned.</summary>
    void BUTTON_Next()
    {
        var perks = GetPerks(_kind);
        _selected = perks[(perks.IndexOf(_selected!) + 1) % perks.Count];
        _selected.EquipPerk();
        Refresh();
    }

    void BUTTON_OnPurchaseClick()
    {
        if (_selected is not { } perk || perk.IsAcquired()) return;
        if (!Hero.IsUnlocked()) _shortfalls.Refuse("perks.heroLocked", Hero.GetDefinition().GetName());
        else if (perk.IsLocked()) _shortfalls.Refuse("perks.tooSoon", perk.GetRequiredLevel());
        else if (!perk.GetHeroTokensCostInfo().IsAffordable()) _shortfalls.OfferTokens(perk.GetHeroTokensCostInfo());
        else perk.TryPurchase(result => OnPaid(perk, result), Placement);
    }

    // The stars are granted in the frame of the payment, and fly when the perk has been shown.
    void OnPaid(IHeroPerkServiceItem perk, RewardPurchaseResult result)
    {
        if (!result.HasSucceeded) return;
        perk.EquipPerk();
        var stars = _yellowStarsConfig?.GetYellowStarsForHeroPerk(_kind) ?? 0;
        var claimed = stars > 0 ? _yellowStars.ClaimYellowStarsReward(stars, Placement) : null;
        var origin = _section.Transform.Position;
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards, () =>
        {
            if (claimed != null) _yellowStarsAnimation.AnimateYellowStarsReward(claimed, origin, Placement);
        }));
    }
}
