using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's talent tree, in a game with the deck builder. It grows upwards, and is bought strictly in order.</summary>
public sealed class UIHeroTreePerkPanel : UIPanel<UIHeroTreePerkPanelData>, IUIHeroTreePerkPanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.tree_perk;

    RecycledList _scroller;
    Template _cell;
    UIHeroIllustration _heroIllustration;
    Text _heroNameText, _heroLevelText;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IInstantiator _instantiator;
    HeroShortfalls _shortfalls;
    IYellowStarsService _yellowStars;
    IYellowStarsAnimationService _yellowStarsAnimation;
    IYellowStarsRewardsConfig? _yellowStarsConfig;
    HeroTree _tree;
    HeroWatch? _watch;

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IInstantiator instantiator) =>
        (_heroes, _tokens, _instantiator, _shortfalls) = (heroes, tokens, instantiator, instantiator.Create<HeroShortfalls>());

    void Construct(IYellowStarsService stars, IYellowStarsAnimationService fly, IYellowStarsRewardsConfig? table = null) =>
        (_yellowStars, _yellowStarsAnimation, _yellowStarsConfig) = (stars, fly, table);

    public override void OnShowStart()
    {
        var definition = _panelData.HeroDefinition;
        _tree = new HeroTree(_heroes.GetHeroServiceItem(definition.GetDefinitionId())!);
        _heroNameText.Value = definition.GetName();
        _heroIllustration.DisplayAsync(definition).LogFailure();
        _watch = new HeroWatch([_tree.Hero], _heroes, _tokens, GiveDataToScroller);
        GiveDataToScroller();
        ScrollToFirstLocked(glide: false);
    }

    protected override void OnHideStart() => _watch?.Dispose();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _watch?.Dispose();
    }

    void GiveDataToScroller()
    {
        var (count, offset) = (_tree.Entries.Count, _scroller.Offset);
        _heroLevelText.SetKey("heroes.level", _tree.Hero.GetLevel());
        _scroller.Show(count, parent => _instantiator.Instantiate<UIHeroTreePerkCell>(_cell, parent),
            (cell, row) => cell.Show(_tree, count - 1 - row, Unlock));
        _scroller.Offset = offset;
    }

    void ScrollToFirstLocked(bool glide)
    {
        var (count, length) = (_tree.Entries.Count, _scroller.MaxOffset + _scroller.Rect.Height);
        _scroller.ScrollTo(length * (count - _tree.GetFirstLockedIndex() - 0.5f) / count - _scroller.Rect.Height / 2, glide);
    }

    void Unlock(IHeroTreePerkServiceItem node)
    {
        if (node.HeroTokensCostInfo is { } cost && !cost.IsAffordable()) _shortfalls.OfferTokens(cost);
        else node.TryPurchase(result => OnPaid(node, result), Placement);
    }

    void OnPaid(IHeroTreePerkServiceItem node, RewardPurchaseResult result)
    {
        if (!result.HasSucceeded) return;
        var stars = node.Definition.TreePerkType switch
        {
            TreePerkType.Card => _yellowStarsConfig?.GetYellowStarsForHeroPerk(EHeroPerkType.Skill),
            TreePerkType.Talent => _yellowStarsConfig?.GetYellowStarsForHeroPerk(EHeroPerkType.Talent),
            _ => null,
        };
        var claimed = stars > 0 ? _yellowStars.ClaimYellowStarsReward(stars.Value, Placement) : null;
        var origin = _scroller.ScreenRect.Center;
        GiveDataToScroller();
        _panelService.Open<IRewardPanel>(new UIRewardPanelData(result.Rewards, () =>
        {
            if (IsActiveAndEnabled) ScrollToFirstLocked(glide: true);
            if (claimed != null) _yellowStarsAnimation.AnimateYellowStarsReward(claimed, origin, Placement);
        }));
    }
}
