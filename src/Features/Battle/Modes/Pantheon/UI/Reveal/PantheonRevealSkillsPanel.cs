/*
 * Shows the cards that both sides have chosen, buys them and closes by itself. OnShowStart fills
 * the two item lists, listens for thefts and starts Activate, which pauses and then runs Buy for
 * the player and after that for the bot. A theft reported during a purchase reaches
 * HandleSkillsStolen, which shows the stolen card and sets the flag that makes Buy wait longer.
 * When the panel has hidden, it stops listening and then calls OnClose.
 */
using System.Collections;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Turns up the choices of both lanes side by side, and then buys them: the player's first.</summary>
public sealed class PantheonRevealSkillsPanel : UIPanel<PantheonRevealSkillsPanelData>
{
    const float SecondsToRead = 1.5f;
    const float SecondsForTheft = 2.5f;

    Template _cardPrefab;
    Template _skippedPrefab;
    SceneObject _container;
    SceneObject _stolenCardsContainer;

    readonly List<UIPantheonSkillItem> _playerSkillItems = [];
    readonly List<UIPantheonSkillItem> _botSkillItems = [];
    /// <summary>
    /// Set by HandleSkillsStolen and cleared by Buy after its wait, so a theft in the player's
    /// purchase does not lengthen the bot's turn too.
    /// </summary>
    bool _stolenCardShown;

    public override void OnShowStart()
    {
        var data = _panelData;
        Show(data.PlayerBuySkillsData, data.PlayerInstantiator, data.PlayerPantheonPlayerSkills, data.PlayerPantheonLaneBattleService,
            _playerSkillItems);
        Show(data.BotBuySkillsData, data.BotInstantiator, data.BotPantheonPlayerSkills, data.BotPantheonLaneBattleService, _botSkillItems);
        // Subscribed before Activate starts, because the purchases made there can bring thefts.
        data.PlayerPantheonPlayerSkills.OnSkillsStolen += HandleSkillsStolen;
        data.BotPantheonPlayerSkills.OnSkillsStolen += HandleSkillsStolen;
        StartRoutine(Activate());
    }

    protected override void OnHideEnd()
    {
        // Without this the skills would go on calling a panel that has closed.
        _panelData.PlayerPantheonPlayerSkills.OnSkillsStolen -= HandleSkillsStolen;
        _panelData.BotPantheonPlayerSkills.OnSkillsStolen -= HandleSkillsStolen;
        _panelData.OnClose?.Invoke();
    }

    void Show(BuySkillsData? purchase, IInstantiator instantiator, PantheonPlayerSkills skills, IPantheonLaneBattleService lane,
        List<UIPantheonSkillItem> items)
    {
        // Emptied first, or Buy would also move the cards of an earlier show. A side without a
        // purchase keeps an empty list and gets the placeholder, which is not tracked.
        items.Clear();
        if (purchase == null) instantiator.Instantiate(_skippedPrefab, _container);
        else items.AddRange(purchase.SkillsToBuy.Select(card => ShowCard(card, instantiator, skills, lane, _container)));
    }

    UIPantheonSkillItem ShowCard(ISkillCardDefinition card, IInstantiator instantiator, PantheonPlayerSkills skills,
        IPantheonLaneBattleService lane, SceneObject place)
    {
        var item = instantiator.Instantiate<UIPantheonSkillItem>(_cardPrefab, place);
        item.Initialize(card, false, skills.IsSkillCardAffordable, skills.GetSkillCardPrice, lane.GetSkillActivationCount, lane);
        item.AnimateEntrance(0.1f, 0.25f);
        return item;
    }

    IEnumerator Activate()
    {
        yield return Wait.Seconds(SecondsToRead);
        yield return Buy(_panelData.PlayerPantheonPlayerSkills, _panelData.PlayerBuySkillsData, _playerSkillItems);
        yield return Buy(_panelData.BotPantheonPlayerSkills, _panelData.BotBuySkillsData, _botSkillItems);
        Close();
    }

    IEnumerator Buy(PantheonPlayerSkills skills, BuySkillsData? purchase, List<UIPantheonSkillItem> items)
    {
        // Called with null too, for a side that saves up. It comes before the flag is read below,
        // so a theft raised during the call is noticed in the same turn.
        skills.BuySkills(purchase);
        foreach (var item in items)
        {
            item.Transform.PunchScale(new Vector2(0.05f), 0.5f, vibrato: 3).InRealTime();
            item.Transform.MoveLocalTo(item.Transform.LocalPosition - new Vector2(0, 100), 0.5f).InRealTime();
        }

        // A side without cards has nothing to watch, so its turn takes no pause here.
        if (items.Count > 0) yield return Wait.RealSeconds(SecondsToRead);
        if (!_stolenCardShown) yield break;

        // A turn with cards and a theft lasts 1.5 + 2.5 = 4 seconds in all, if time runs at normal
        // speed.
        yield return Wait.Seconds(SecondsForTheft);
        _stolenCardShown = false;
    }

    void HandleSkillsStolen(BuySkillsData loot)
    {
        // Of several stolen cards the first is shown. Empty loot shows nothing and adds no wait.
        if (loot.SkillsToBuy is not [var card, ..]) return;

        _stolenCardShown = true;
        var item = ShowCard(card, _panelData.PlayerInstantiator, _panelData.PlayerPantheonPlayerSkills,
            _panelData.PlayerPantheonLaneBattleService, _stolenCardsContainer);
        // Begins to shrink after the same 2.5 seconds that Buy adds for a theft; change the two
        // together.
        item.Transform.ScaleTo(0, 0.25f).Eased(Ease.EaseInBack).After(SecondsForTheft).InRealTime();
    }
}

/// <summary>Stands in the place of a card for a side that saves up.</summary>
public sealed class UISkippedSkillItem : Component;
