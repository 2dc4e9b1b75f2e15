/*
 * Plays out the end of a choice as routines: one card taken, a whole offer taken, a reroll or a
 * skip. Each entry point first checks CanChoose and then sets a flag that makes it false, so only
 * one ending can run. Pick and TakeAll both buy through Activate, which lets the card act and
 * holds it on show, and then close the panel. Refresh instead deals new cards and opens the choice
 * again. Movements run on real time, while Activate waits for a pause to end.
 */
using System.Collections;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.HexCards;

namespace Brimvale.Features.Battle.Pantheon;

// What happens to the cards once somebody has chosen, or wants others.
public sealed partial class PantheonLaneSelectSkillPanel
{
    const float SecondsToFlyIn = 0.25f;
    const float SecondsBetweenCardsIn = 0.15f;
    const float SecondsToFlyBack = 0.25f;
    const float SecondsBetweenCardsBack = 0.15f;
    const float SecondsToFlyBackForRefresh = 0.125f;
    const float SecondsBetweenCardsBackForRefresh = 0.1f;
    /// <summary>
    /// Counted from the start of the flight back. Three cards are gone after 2 × 0.1 + 0.125 =
    /// 0.325 seconds, before the same card objects are filled anew.
    /// </summary>
    const float SecondsBeforeNewCards = 0.5f;
    const float SecondsToActivation = 0.15f;

    /// <summary>A theft leaves more to look at.</summary>
    const float HoldAfterTheft = 1.25f;

    /// <summary>Cards that are taken together lie lower, and each rises to its turn.</summary>
    static readonly Vector2 BeforeItsTurn = new(0, 100);

    void SkillSelectCallback(UIPantheonSkillItem item, bool isForRewardedVideo)
    {
        if (!CanChoose) return;

        Finish(item);
        var price = _panelData.GetSkillPrice(item.Skill);
        // A video covers what is missing: a card for 5 with 3 energy costs 3, which keeps
        // BuySkills from logging an error.
        if (isForRewardedVideo) price = Math.Min(price, _panelData.GetCurrentBalls());
        var purchase = new BuySkillsData([item.Skill], price);
        _panelData.CacheSelectedForPurchaseSkills(purchase);
        // Nothing is paid yet. The purchase runs inside Activate, once the card has reached its
        // activation point.
        StartRoutine(Pick(item, () => _panelData.BuySkills(purchase)));
    }

    void Finish(UIPantheonSkillItem item)
    {
        _isSkillSelectionFinished = true;
        StopCountdown();
        // Marks the chosen card's box as the place where hex card effects start; StopListening
        // takes the mark away.
        _origins.RegisterOrigin(HexCardVfxOriginType.CardSelected, item.GetComponent<Box>()!);
    }

    IEnumerator Pick(UIPantheonSkillItem item, Action buy)
    {
        // What is only played out waits for its drawer.
        if (_panelData.PreselectedSkillsData != null) yield return Wait.RealSeconds(SecondsToFlyIn);
        // A bot's choice leaves the tutorial views alone, as they belong to the person's own
        // panel.
        if (!IsBot) _tutorial.RaiseCloseAllTutorialStepViews();
        if (item.Skill is not PantheonAttributeSkillCard) _audio.PlayOneShotSFX(_audioHolder.SkillSelected);
        SetActive(_toHideIfCardPreselected, false);
        item.SetPriceContainerVisibility(false);
        item.UpdatePriceAndSkillVisual(forceHideSeeMoreButton: true);
        item.Object.Parent!.SiblingIndex = int.MaxValue;
        // Sends away all cards but the chosen one.
        FlyBack(SecondsToFlyBack, SecondsBetweenCardsBack, item);
        _feedback.DisplayFeedback(1, !IsBot);

        // The card may still be flying in, and that movement would pull it back to its slot.
        item.Transform.KillTweens();
        item.Transform.MoveTo(_cardActivationPoint.Position, SecondsToActivation).Eased(Ease.EaseOutQuad).InRealTime();
        item.PantheonSkillAnimator.PlayMoveToActivationAnimation();
        yield return Wait.RealSeconds(SecondsToActivation);

        // The seconds are worked out only after the purchase, because a theft during it sets
        // _stolenCardShown. The card is then held for 1.2 × 1.25 = 1.5 seconds, or 1.6 × 1.25 = 2
        // for a bot.
        yield return Activate(item, buy, () => SecondsToKeepCard * (_stolenCardShown ? HoldAfterTheft : 1));
        _stolenCardShown = false;
        item.PantheonSkillAnimator.PlayHideToNoneAnimation();
        yield return item.Transform.MoveTo(_cardsStartPoint.Position, SecondsToFlyBack).Eased(Ease.EaseInQuad).InRealTime();
        item.Object.SetActive(false);
        Close();
    }

    /// <summary>Buys the card, and waits until its trails have landed and it has been seen long enough.</summary>
    IEnumerator Activate(UIPantheonSkillItem item, Action buy, Func<float> getLeastSeconds)
    {
        while (IsPaused) yield return null;
        var trails = (item.Skill as PantheonAttributeSkillCard)?.AnimationDefinition is { HasTrails: true } own ? own : null;
        // Opened before the card acts and played after it, so the session spans the change that
        // the purchase makes.
        if (trails != null) _trails.BeginSession(item.GetCardAnchors(), trails, _lane.LaneId);
        buy();
        item.UpdatePriceAndSkillVisual(forceHideSeeMoreButton: true);
        item.PantheonSkillAnimator.PlayActivateAnimation();

        // Without trails this is true from the start, and only the least time and a pause hold the
        // card.
        var haveTrailsLanded = trails == null;
        if (trails != null) _trails.PlaySession(() => haveTrailsLanded = true);
        yield return Wait.RealSeconds(getLeastSeconds());
        while (!haveTrailsLanded || IsPaused) yield return null;
    }

    void PickAllSkillsForRvCallback()
    {
        if (!CanChoose) return;

        // Set before the routine starts, so neither a second press nor the end of the countdown
        // can begin another ending.
        _isSkillSelectionFinished = true;
        SetActive(_toHideIfCardPreselected, false);
        _origins.UnregisterOrigin(HexCardVfxOriginType.CardSelected);
        StartRoutine(TakeAll());
    }

    IEnumerator TakeAll()
    {
        List<UIPantheonSkillItem> items = [.. _activeUISkillItems];
        foreach (var item in items) item.SetPriceContainerVisibility(false);
        _feedback.DisplayFeedback(items.Count, !IsBot);
        // A bot's cards only lie in their slots so far, so they are dealt here; a person has
        // already seen them arrive.
        if (IsBot) yield return AnimateCardsAppearanceForPick();

        foreach (var item in items)
        {
            item.Transform.KillTweens();
            item.Transform.MoveLocalTo(BeforeItsTurn, SecondsToActivation).Eased(Ease.EaseOutQuad).InRealTime();
        }

        yield return Wait.RealSeconds(SecondsToActivation);
        // The whole purchase is cached before the first card is bought. Later cards are bought
        // without IsGetAllForRV, and PantheonPlayerSkills recognises them as part of a whole offer
        // only by this data.
        _panelData.CacheSelectedForPurchaseSkills(new BuySkillsData([.. items.Select(item => item.Skill)], 0, IsGetAllForRV: true));
        foreach (var item in items)
        {
            item.Transform.KillTweens();
            item.Transform.MoveLocalTo(Vector2.Zero, SecondsToActivation).Eased(Ease.EaseOutQuad).InRealTime();
            item.PantheonSkillAnimator.PlayMoveToActivationUpAnimation();
            yield return Wait.RealSeconds(SecondsToActivation);

            _origins.RegisterOrigin(HexCardVfxOriginType.CardSelected, item.GetComponent<Box>()!);
            // Only the first card carries the flag, because BuySkills empties the energy and uses
            // up one whole offer each time it sees it. Three cards thus cost one use, not three.
            var purchase = new BuySkillsData([item.Skill], 0, IsGetAllForRV: item == items[0]);
            // The last card needs no interval, since the longer wait after the loop follows at
            // once.
            yield return Activate(item, () => _panelData.BuySkills(purchase), () => item == items[^1] ? 0 : _intervalBetweenRvPickedCards);
        }

        yield return Wait.RealSeconds(SecondsToKeepCard);
        FlyBack(SecondsToFlyBack, SecondsBetweenCardsBack);
        // Three cards give 0.4 × 3 × 0.55 = 0.66 seconds, a little more than the 0.55 that their
        // flight takes.
        yield return Wait.RealSeconds((SecondsBetweenCardsBack + SecondsToFlyBack) * items.Count * 0.55f);
        StopCountdown();
        Close();
    }

    /// <summary>Cards move on real time, but nothing is played behind the pause.</summary>
    bool IsPaused => Clock.TimeScale < 0.01f;

    IEnumerator AnimateCardsAppearanceForPick()
    {
        var items = _activeUISkillItems.ToArray();
        foreach (var item in items) item.Object.SetActive(false);
        // The slots must have their final places before cards are moved relative to them.
        World.Interface.UpdateLayout();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            item.Transform.KillTweens();
            item.Object.SetActive(true);
            item.Transform.Position = _cardsStartPoint.Position;
            item.PantheonSkillAnimator.PlayShowFromNoneAnimation();
            item.Transform.MoveLocalTo(Vector2.Zero, SecondsToFlyIn).Eased(Ease.EaseOutQuad).InRealTime();
            _audio.PlaySfx(_dealSound);
            // The last card is waited for until it lands, so three cards take 0.15 + 0.15 + 0.25 =
            // 0.55 seconds.
            yield return Wait.RealSeconds(i == items.Length - 1 ? SecondsToFlyIn : SecondsBetweenCardsIn);
        }
    }

    /// <summary>Sends the cards away, the last one first.</summary>
    void FlyBack(float seconds, float secondsBetween, UIPantheonSkillItem? kept = null, bool isForRefresh = false)
    {
        // Grows only for cards that are sent away: of three cards with the middle one kept, the
        // third leaves at 0 and the first at 0.15 seconds, without a gap.
        var delay = 0f;
        foreach (var item in _activeUISkillItems.AsEnumerable().Reverse().Where(item => item != kept))
        {
            item.Transform.KillTweens();
            item.Transform.MoveTo(_cardsStartPoint.Position, seconds).Eased(Ease.EaseInQuad).After(delay).InRealTime()
                .OnComplete(() => item.Object.SetActive(false));
            World.Tweens.Call(delay, isForRefresh
                ? item.PantheonSkillAnimator.PlayHideToNoneAnimationForRefresh
                : item.PantheonSkillAnimator.PlayHideToNoneAnimation).InRealTime().BoundTo(item);
            delay += secondsBetween;
        }
    }

    void BUTTON_RefreshSkillSelection()
    {
        if (!CanChoose) return;

        _rerollButton.Object.SetActive(false);
        // Asked before the reroll, which throws if the energy does not suffice. The button is
        // already hidden by then, and Refresh does not bring it back.
        if (!_panelData.IsRerollAffordable()) return;

        var offer = _panelData.RerollSkills(false);
        if (!IsBot) _lane.PantheonLaneBattleService.IncrementNbRefreshButtonClicked();
        _audio.PlaySfx(_rerollSound);
        StartRoutine(Refresh(offer));
    }

    // Nothing can be chosen until the new cards lie there: a choice made meanwhile would be opened again by them, and paid twice.
    IEnumerator Refresh(SkillSelectionData offer)
    {
        // Makes CanChoose false and also halts the countdown in OnUpdate, so the reroll takes no
        // time from the choice.
        _isRerolling = true;
        _skipButton.Interactable = false;
        FlyBack(SecondsToFlyBackForRefresh, SecondsBetweenCardsBackForRefresh, isForRefresh: true);
        yield return Wait.RealSeconds(SecondsBeforeNewCards);

        // With an empty offer ShowSkillSelection has already started the skip, and there is
        // nothing to deal.
        if (ShowSkillSelection(offer)) yield return AnimateCardsAppearanceForPick();
        _isRerolling = false;
        _skipButton.Interactable = true;
    }

    void BUTTON_SkipSkillSelection()
    {
        // Reached from the button and from OnUpdate when time is up; after a choice it does
        // nothing.
        if (CanChoose) StartRoutine(SkipSkillSelection());
    }

    IEnumerator SkipSkillSelection()
    {
        // Lets listeners close what lies over the choice, such as the detailed view of a card.
        _lane.RaiseSkillSelectionSkipped();
        _isSkillSelectionFinished = true;
        SetActive(_toHideIfCardPreselected, false);
        StopCountdown();
        // Null stands for no purchase; BuySkills is not called here, so the energy stays as it is.
        _panelData.CacheSelectedForPurchaseSkills(null);
        FlyBack(SecondsToFlyBack, SecondsBetweenCardsBack);
        yield return Wait.RealSeconds(0.5f);

        _feedback.DisplayFeedback(0, !IsBot);
        yield return Wait.RealSeconds(0.75f);
        Close();
    }
}
