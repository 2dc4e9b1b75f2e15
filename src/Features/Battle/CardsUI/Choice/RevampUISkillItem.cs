/*
 * Binds one card of an offer to its buttons and passes the player's press on to the panel.
 * Initialize stores the card and the callbacks first, then draws the face, the price and the video
 * button from them. A press on an affordable card goes through Select to the panel, which does the
 * buying; on any other it shakes the card and calls the refusal callback. The item changes no
 * balance itself: prices and affordability are asked of the choice data.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>One card of an offer, with its price under it. Both take the card when pressed.</summary>
public sealed partial class RevampUISkillItem : Component
{
    RevampUISkillCardItemWithStats _face;
    UIButton _cardButton;
    UIButton _priceButton;
    List<UIAffordableButton> _affordableButtons = [];
    UIButton _videoButton;
    UIBuySkillForRewardedVideo _buySkillForRewardedVideo;

    /// <summary>Lies over a card that cannot be paid.</summary>
    Graphic _shade;

    IAudioService _audio;
    IHapticService _haptics;
    IPanelService _panels;
    BattleDeck _deck;
    SelectSkillPanelData _choice;
    Action<RevampUISkillItem, bool> _onSelected;
    Action _onRefused;

    public ISkillCardDefinition Skill { get; private set; }

    public bool CanBuySkillForRewardedVideo => _buySkillForRewardedVideo.Object.ActiveSelf;

    void Construct(IAudioService audio, IHapticService haptics, IPanelService panels, BattleDeck deck) =>
        (_audio, _haptics, _panels, _deck) = (audio, haptics, panels, deck);

    /// <param name="onSelected">Hears the item, and whether a video has paid for it.</param>
    public void Initialize(
        ISkillCardDefinition skill, SelectSkillPanelData choice, Action<RevampUISkillItem, bool> onSelected, Action onRefused)
    {
        (Skill, _choice, _onSelected, _onRefused) = (skill, choice, onSelected, onRefused);
        ShowSkillVisual();
        ShowPrice();
        // Retire hides this button, so an item that is dealt again needs it back.
        _face.ToggleMoreInfoButton(true);
        // The video is offered only for a card that the purse cannot pay.
        _buySkillForRewardedVideo.Offer(choice.CanBuySkillForRewardedVideo && !IsAffordable(), () => Select(isForRV: true));
    }

    public bool IsAffordable() => _choice.IsSkillAffordable(Skill);

    protected override void OnCreated()
    {
        // Subscribed at creation and not in Initialize, which can run many times for one item and
        // would stack up handlers.
        _cardButton.StateChanged += FollowHover;
        _priceButton.StateChanged += FollowHover;
        _face.MoreInfoClick += ShowDetailedCard;
    }

    void ShowSkillVisual() => _face.ShowSkill(
        Skill, _choice.GetSkillActivationCount(Skill), _deck.GetLevel(Skill), BattleDeck.GetDefenseFactor(_choice.BattleService), false);

    void ShowPrice()
    {
        // A negative price gives balls: 50 reads as 50, -20 as +20, and 0 shows the free text with
        // no ball icon.
        var price = _choice.GetSkillPrice(Skill);
        if (price == 0) _priceButton.Text = "ads.free";
        else _priceButton.Value = price > 0 ? $"{price}" : $"+{-price}";

        _priceButton.Icon = price == 0 ? null : "board-ball";
        _affordableButtons.ForEach(button => button.Initialize(IsAffordable()));
        _shade.Object.SetActive(!IsAffordable());

        // The video makes up only for what is missing: all balls in the purse go with it.
        _videoButton.Detail = _choice.GetCurrentBalls() is > 0 and var balls ? $"<icon=board-ball> -{balls}" : "";
    }

    void ShowDetailedCard() =>
        _panels.Open<DetailedSkillCardPanel>(new DetailedSkillCardPanelData(Skill, _deck.GetLevel(Skill), _choice.BattleService));

    void BUTTON_Pick()
    {
        if (IsAffordable())
        {
            Select(isForRV: false);
            return;
        }

        // Ends a running shake at its rest position, so that repeated presses do not leave the
        // card askew.
        _cardButton.Transform.KillTweens(complete: true);
        _cardButton.Transform.PunchRotation(3, 0.35f).InRealTime();
        _onRefused();
    }

    void Select(bool isForRV)
    {
        _haptics.TriggerMediumImpact();
        _onSelected(this, isForRV);
    }
}
