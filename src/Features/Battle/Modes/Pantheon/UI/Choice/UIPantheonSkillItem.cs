/*
 * Shows one card of a choice with its price and turns a click into a single selection. Initialize
 * has to come first on each use: it stores the card and the delegates for price, affordability and
 * picks, then draws the widget from them. A click runs through OnClick to Select if the card can
 * be paid, or else to Refuse, which only shakes it. The video offer enters through BuySkillForFree
 * and skips that check. Both ways share _isUsed, and no energy is deducted here: listeners learn
 * of the choice through OnSelected.
 */
using Brimvale.Common.Haptics;
using Brimvale.Common.HexCards;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A hex card or a hero's card with its price in energy. It is taken with a click if it can be paid.</summary>
public sealed class UIPantheonSkillItem : Component
{
    Transform _contentRoot;
    CanvasGroup _contentGroup;
    UIPantheonSkillItemVisuals _hexCardNewVisual;
    RevampUISkillCardItemWithStats _heroSkillCardNewVisual;
    UIButton _button;
    UIAffordableButton _affordableButton;
    SceneObject _priceContainer;
    Image _priceBadge;
    Text _priceText;

    /// <summary>Lies over a card that cannot be paid.</summary>
    Graphic _shade;

    UIBuySkillForRewardedVideo? _buySkillForRewardedVideo;
    Template? _detailedCardPanel;
    Box? _cardTrailTopAnchor;
    Box? _cardTrailLeftAnchor;

    IHapticService _haptics;
    IPanelService _panels;
    BattleDeck _deck;
    /// <summary>
    /// Asked again at each redraw and click instead of being kept as numbers, so a later
    /// UpdatePriceAndSkillVisual picks up changed energy, prices and picks.
    /// </summary>
    Func<ISkillCardDefinition, bool> _isAffordable;
    Func<ISkillCardDefinition, int> _getPrice;
    Func<ISkillCardDefinition, int> _getCurrentActivationCount;
    IBattleWithSkillCards _battle;
    bool _canBuySkillForRewardedVideo;
    /// <summary>
    /// Set by Select and cleared only by Initialize; while it is set, clicks and the video offer do
    /// nothing.
    /// </summary>
    bool _isUsed;

    /// <summary>Hears the widget, and whether a video has paid for its card.</summary>
    public event Action<UIPantheonSkillItem, bool>? OnSelected;

    public ISkillCardDefinition Skill { get; private set; }

    public UIPantheonSkillItemAnimator PantheonSkillAnimator { get; private set; }

    void Construct(IHapticService haptics, IPanelService panels, BattleDeck deck) => (_haptics, _panels, _deck) = (haptics, panels, deck);

    /// <summary>
    /// The animator is looked up among inactive children too, so a card that starts hidden still
    /// finds it. Initialize uses it at once and therefore needs this to have run.
    /// </summary>
    protected override void OnCreated()
    {
        PantheonSkillAnimator = Object.GetComponentInChildren<UIPantheonSkillItemAnimator>(includeInactive: true)!;
        _button.Click += OnClick;
        _heroSkillCardNewVisual.MoreInfoClick += ShowDetails;
    }

    /// <summary>
    /// Can be called again to reuse the widget for another card, since it clears _isUsed. The
    /// fields are stored before the last two calls because both read Skill and the delegates.
    /// </summary>
    public void Initialize(ISkillCardDefinition skill, bool canBuySkillForRewardedVideo, Func<ISkillCardDefinition, bool> isAffordable,
        Func<ISkillCardDefinition, int> getPrice, Func<ISkillCardDefinition, int> getCurrentActivationCount, IBattleWithSkillCards battle)
    {
        PantheonSkillAnimator.Initialize(skill);
        (Skill, _canBuySkillForRewardedVideo, _isUsed) = (skill, canBuySkillForRewardedVideo, false);
        (_isAffordable, _getPrice, _getCurrentActivationCount, _battle) = (isAffordable, getPrice, getCurrentActivationCount, battle);
        SetPriceContainerVisibility(true);
        UpdatePriceAndSkillVisual(forceHideSeeMoreButton: false);
        SetBuyButtons();
    }

    public bool IsAffordable() => _isAffordable(Skill);

    public void SetPriceContainerVisibility(bool isVisible) => _priceContainer.SetActive(isVisible);

    /// <summary>
    /// The video is offered only when it is allowed and the card cannot be paid, so an affordable
    /// card passes false here.
    /// </summary>
    public void SetBuyButtons() =>
        _buySkillForRewardedVideo?.Offer(_canBuySkillForRewardedVideo && !IsAffordable(), BuySkillForFree);

    /// <summary>Once chosen, a card shows itself without buttons.</summary>
    public void UpdatePriceAndSkillVisual(bool forceHideSeeMoreButton)
    {
        // The card's type picks one of the two visuals, and the other is hidden so that a reused
        // widget does not show both.
        var isHex = Skill is PantheonAttributeSkillCard;
        _hexCardNewVisual.Object.SetActive(isHex);
        _heroSkillCardNewVisual.Object.SetActive(!isHex);
        if (isHex)
        {
            _hexCardNewVisual.ShowSkill(Skill);
        }
        else
        {
            var picks = _getCurrentActivationCount(Skill);
            _heroSkillCardNewVisual.ShowSkill(Skill, picks, _deck.GetLevel(Skill), BattleDeck.GetDefenseFactor(_battle), false);
        }

        // A chosen card is never grey, even if it cannot be paid now. For a card bought with a
        // video, IsAffordable may be false, but forceHideSeeMoreButton is true, so isGrey is false
        // and the card keeps its colours.
        var isGrey = !forceHideSeeMoreButton && !IsAffordable();
        _affordableButton.Initialize(!isGrey);
        _shade.Object.SetActive(isGrey);
        _priceBadge.Look = isGrey ? Look.Grey : Look.Plain;
        _priceText.Value = UIPantheonSkillItemVisuals.FormatPrice(_getPrice(Skill));
        _heroSkillCardNewVisual.ToggleMoreInfoButton(!forceHideSeeMoreButton);
        // Only the chosen state touches the offer here; otherwise SetBuyButtons decides whether it
        // shows.
        if (forceHideSeeMoreButton) _buySkillForRewardedVideo?.Object.SetActive(false);
    }

    /// <summary>The places on the card from which trails can start.</summary>
    public Dictionary<HexAnimationCardAnchor, Box> GetCardAnchors()
    {
        // Center is always there, as the widget's own box. Top and Left are missing when their
        // anchors are not set, so look them up with a check.
        var anchors = new Dictionary<HexAnimationCardAnchor, Box> { [HexAnimationCardAnchor.Center] = GetComponent<Box>()! };
        if (_cardTrailTopAnchor != null) anchors[HexAnimationCardAnchor.Top] = _cardTrailTopAnchor;
        if (_cardTrailLeftAnchor != null) anchors[HexAnimationCardAnchor.Left] = _cardTrailLeftAnchor;
        return anchors;
    }

    /// <summary>Falls in from above the window.</summary>
    public void AnimateEntrance(float delay, float duration)
    {
        _contentRoot.KillTweens();
        _contentGroup.Alpha = 0;
        _contentGroup.FadeTo(1, duration).After(delay);
        _contentRoot.LocalPosition = new Vector2(0, -World.Screen.Size.Y);
        _contentRoot.MoveLocalTo(Vector2.Zero, duration).Eased(Ease.EaseOutCubic).After(delay).InRealTime();
        // The tick waits as long as the card does, so it is felt when the card starts to fall and
        // not when the call is made.
        World.Tweens.Call(delay, _haptics.TriggerSelection).InRealTime().BoundTo(this);
    }

    /// <summary>
    /// Affordability is checked at the moment of the click, so the answer may differ from the look
    /// last drawn.
    /// </summary>
    public void OnClick()
    {
        if (_isUsed) return;
        if (IsAffordable()) Select(isForRewardedVideo: false);
        else Refuse();
    }

    public void BuySkillForFree()
    {
        if (!_isUsed) Select(isForRewardedVideo: true);
    }

    void Select(bool isForRewardedVideo)
    {
        // Marked before the event goes out, so a listener that leads back here cannot select the
        // card twice.
        _isUsed = true;
        _haptics.TriggerMediumImpact();
        OnSelected?.Invoke(this, isForRewardedVideo);
        // Redrawn after the listeners have run, so the price and picks shown include whatever they
        // have changed.
        UpdatePriceAndSkillVisual(forceHideSeeMoreButton: true);
    }

    void Refuse()
    {
        // Completing the running tweens first brings the card back to rest, so quick clicks do not
        // add up to a lasting tilt. A card still falling in lands in its place at once.
        _contentRoot.KillTweens(complete: true);
        _contentRoot.PunchRotation(3, 0.35f).InRealTime();
        _priceContainer.JPunch(new Vector2(0.25f));
    }

    void ShowDetails()
    {
        if (_detailedCardPanel != null)
            _panels.Open(_detailedCardPanel, new DetailedSkillCardPanelData(Skill, _deck.GetLevel(Skill), _battle));
    }
}
