/*
 * Runs the panel of one hero's tree, from filling the list to buying a node. Showing it looks up
 * the hero, starts a watch that reloads the list, and builds the HeroTree and the delegate that
 * turns it into rows. A click in a cell arrives in Unlock, which offers tokens or tries the
 * purchase; success reloads the list and starts the celebration, whose callback scrolls to the
 * next locked entry.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's talent tree, in a game with the deck builder. It grows upwards, and is bought strictly in order.</summary>
public sealed class UIHeroTreePerkPanel : UIPanel<UIHeroTreePerkPanelData>, IUIHeroTreePerkPanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.tree_perk;

    RecycledList _scroller;
    UIHeroTreePerkPanelScrollerReferences _scrollerReferences;
    UIHeroTreePerkTop _top;

    IHeroesService _heroes;
    IHeroTokensService _tokens;
    IInstantiator _instantiator;
    HeroShortfalls _shortfalls;
    PerkCelebration _celebration;
    UIHeroTreePerkPanelScrollerDelegate _scrollerDelegate;
    HeroWatch? _watch;

    void Construct(IHeroesService heroes, IHeroTokensService tokens, IInstantiator instantiator)
    {
        (_heroes, _tokens, _instantiator) = (heroes, tokens, instantiator);
        (_shortfalls, _celebration) = (instantiator.Create<HeroShortfalls>(), instantiator.Create<PerkCelebration>());
    }

    public override void OnShowStart()
    {
        var hero = _heroes.GetHeroServiceItem(_panelData.HeroDefinition.GetDefinitionId())!;
        _top.RefreshHeroInfos(hero);
        _watch = new HeroWatch([hero], _heroes, _tokens, _scroller.Reload);
        GiveDataToScroller(hero);
    }

    protected override void OnHideStart() => _watch?.Dispose();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Disposed here as well as in OnHideStart, so that the watch also ends when the component
        // is disabled without a regular hide.
        _watch?.Dispose();
    }

    void GiveDataToScroller(IHeroServiceItem hero)
    {
        // The entries are laid out once per showing; reloads keep this tree and read each node's
        // status and the hero's level anew.
        _scrollerDelegate = new(_scroller, _instantiator, _scrollerReferences, new HeroTree(hero), Unlock);
        _scroller.Show(_scrollerDelegate);
        _scrollerDelegate.ScrollToFirstLocked(glide: false);
    }

    void Unlock(IHeroTreePerkServiceItem node, Vector2 origin)
    {
        // A node without a token cost goes straight to the purchase, as does one whose cost can be
        // paid.
        if (node.HeroTokensCostInfo is { } cost && !cost.IsAffordable()) _shortfalls.OfferTokens(cost);
        else node.TryPurchase(OnPaid, Placement);

        void OnPaid(RewardPurchaseResult result)
        {
            if (!result.HasSucceeded) return;

            // Stays null for other nodes, such as slot unlocks, which have no perk type to
            // celebrate.
            EHeroPerkType? kind = node.Definition.TreePerkType switch
            {
                TreePerkType.Card => EHeroPerkType.Skill,
                TreePerkType.Talent => EHeroPerkType.Talent,
                _ => null,
            };
            _scroller.Reload();
            _celebration.Show(result, kind, origin, Placement, TriggerContainerAnim);
        }
    }

    void TriggerContainerAnim()
    {
        // The celebration holds this as a callback, and the panel may be inactive when it is
        // called.
        if (IsActiveAndEnabled) _scrollerDelegate.ScrollToFirstLocked(glide: true);
    }
}
