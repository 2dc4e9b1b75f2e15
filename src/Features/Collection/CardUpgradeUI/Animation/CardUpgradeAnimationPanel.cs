/*
 * Plays the upgrade of one card over the list it came from. OnShowStart dresses the card in its
 * old level, and OnShowEnd lifts it from its place in the list to the centre and starts the clip.
 * The ANIM_ methods then reveal the new level, report the blue stars, send the card back and end
 * the panel. A skip runs the reveal and the stars at once before it ends, so neither is lost.
 * Levels count from 0: CurrentLevel is the one just reached and is shown with 1 added.
 */
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <summary>For a milestone, and for every level of a hero's card.</summary>
public sealed class UIHeroSkillCardUpgradeAnimationPanel : CardUpgradeAnimationPanel, IUIHeroSkillCardUpgradeAnimationPanel;

public sealed class UIHeroSkillCardSmallUpgradeAnimationPanel : CardUpgradeAnimationPanel;

/// <summary>Lifts a card that has been upgraded, turns it to its new level and puts it back. A click ends it at once.</summary>
public abstract class CardUpgradeAnimationPanel : UIPanel<UIHeroSkillCardUpgradeAnimationPanelData>
{
    const float StarBounceGap = 0.2f;

    /// <summary>A card without another level closes beneath this panel. A click meant to skip must not open one in the list.</summary>
    const float SecondsOverList = 0.35f;

    CardUpgradeClip _cardAnimator;
    RevampUISkillCardItemWithStats skillCardItemWithStats;
    Text _nameBand, _title, _newLevelText;
    Transform cardParent, cardCenterPosition, _blueStarsParticlesOrigin;
    float startTweenDuration = 0.2f, endTweenDuration = 0.2f;
    Ease startTweenEase = Ease.EaseOutQuad, endTweenEase = Ease.EaseOutQuad;
    SceneObject _specialSkillObject, _specialSkillRevealFX, _starsFX, _levelFX;
    CanvasGroup _backdrop;
    UICardUpgradeSlider _slider;
    string _startSound = "", _revealSound = "";

    IAudioService _audio;
    ILocalizationService _localization;
    /// <summary>
    /// Each is set before its step does its work, so a step that both the animation and a click ask
    /// for runs once.
    /// </summary>
    bool _revealDone, _starsDone, _isEnding;

    ISkillCardDefinition Card => _panelData.CardUpgradeServiceItem.CardDefinition;

    void Construct(IAudioService audio, ILocalizationService localization) => (_audio, _localization) = (audio, localization);

    /// <summary>
    /// With CurrentLevel 3 the card still reads level 3 here, while the new level's text already
    /// says 4 and the slider runs from 2 to 3.
    /// </summary>
    public override void OnShowStart()
    {
        _title.Value = Card.GetName(_localization);
        _newLevelText.SetKey("cardview.level", _panelData.CurrentLevel + 1);
        _slider.AnimateFillFromOneToZero(_panelData.CurrentLevel - 1, _panelData.CurrentLevel, _panelData.MaxLevel);
        ShowCard(_panelData.CurrentLevel - 1);
    }

    protected override void OnShowEnd()
    {
        // The card's place in the list is read next, so the layout has to be up to date, or the
        // flight would start from an old position.
        World.Interface.UpdateLayout();
        var place = _panelData.CardRect.Transform;
        (cardParent.Position, cardParent.LocalScale) = (place.Position, place.LocalScale);
        FlyTo(cardCenterPosition, startTweenDuration, startTweenEase);
        _backdrop.Fade(0, 1, startTweenDuration / 2);
        _audio.PlaySfx(_startSound);
        _cardAnimator.Play();
        _panelData.OnOpenEnd?.Invoke();
    }

    protected override void OnHideEnd() => _panelData.OnCloseEnd?.Invoke();

    /// <summary>
    /// The back button counts as a skip, so the reveal and the stars' callback are not passed over.
    /// </summary>
    public override bool OnBackPressed()
    {
        BUTTON_Skip();
        return true;
    }

    /// <summary>
    /// The order matters: the new level and the callback come before End, which may close the panel
    /// at once. Steps already done return without effect.
    /// </summary>
    void BUTTON_Skip()
    {
        ANIM_Reveal();
        ANIM_GetBlueStars();
        End();
    }

    void ANIM_Reveal()
    {
        if (_revealDone) return;
        _revealDone = true;

        // Has to be read before ShowCard changes the card. The effect is for a special skill that
        // was not there at the old level and is at the new one.
        var hadSpecialSkill = _specialSkillObject.ActiveSelf;
        ShowCard(_panelData.CurrentLevel);
        _specialSkillRevealFX.SetActive(!hadSpecialSkill && _specialSkillObject.ActiveSelf);
        // The stars bounce only if the new level allows more activations: from 2 to 3 they do,
        // from 3 to 3 they don't.
        if (_panelData.NewLevelCardItem.GetMaxActivationsCount() > _panelData.PreviousLevelCardItem.GetMaxActivationsCount()) BounceStars();
        _levelFX.SetActive(true);
        _newLevelText.Object.JShowScalePop();
        _audio.PlaySfx(_revealSound);
    }

    void ANIM_GetBlueStars()
    {
        if (_starsDone) return;
        _starsDone = true;
        _panelData.OnAnimateBlueStars?.Invoke(_blueStarsParticlesOrigin.Position);
    }

    void ANIM_BeforeFinish()
    {
        _backdrop.FadeTo(0, endTweenDuration);
        // The card in the list may be gone or inactive by now. Without a place to return to, the
        // lifted card shrinks where it is.
        if (_panelData.CardRect.IsActiveAndEnabled) FlyTo(_panelData.CardRect.Transform, endTweenDuration, endTweenEase);
        else cardParent.JHideScaleDown(endTweenDuration);
    }

    void ANIM_Finish() => End();

    void End()
    {
        if (_isEnding) return;
        _isEnding = true;
        // If coins can pay for yet another level, the panel closes at once. Otherwise it stays
        // 0.35 real seconds longer to catch stray clicks, and _isEnding keeps a second click from
        // starting another wait.
        if (_panelData.CardUpgradeServiceItem.CanLevelUp(useCoin: true)) Close();
        else World.Tweens.Call(SecondsOverList, Close).InRealTime().BoundTo(this);
    }

    void ShowCard(int level)
    {
        // The level to compare with is the old one in both calls: with CurrentLevel 3, first 2
        // against 2, then 3 against 2 at the reveal.
        var before = _panelData.CurrentLevel - 1;
        skillCardItemWithStats.ShowSkill(Card, currentActivationsCount: 0, level, before, defenseFactor: 1, animateReveal: false);
        _nameBand.SetKey("cardview.level", level + 1);
    }

    void BounceStars()
    {
        _starsFX.SetActive(true);
        // The stars bounce one after another: the first at once, the second after 0.2 seconds, the
        // third after 0.4.
        foreach (var (index, star) in skillCardItemWithStats.Stars.Object.Children.Index())
            star.Transform.PunchScale(new Vector2(1.3f), 0.3f, elasticity: 0).After(index * StarBounceGap).InRealTime();
    }

    void FlyTo(Transform place, float seconds, Ease ease)
    {
        cardParent.MoveTo(place.Position, seconds).Eased(ease).InRealTime();
        cardParent.ScaleTo(place.LocalScale, seconds).Eased(ease).InRealTime();
    }
}
