/*
 * Holds one card or none, and switches between a filled and an empty look. UpdateSkillCard stores
 * the card, which UISkillsView passes in when the acquired cards change, and BUTTON_OnClick reads
 * it to fill a tooltip bubble; an empty slot ignores the click.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Cards;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A place of the tray for one hex card, which says what it does when clicked.</summary>
public sealed class UIActivatedHexCardSlot : Component
{
    SceneObject _activeState;
    SceneObject _inactiveState;
    Image _cardIcon;
    Template _bubbleTooltipPrefab;

    IBubblePopupsService _bubbles;
    IHexCardDescriptionSplitter _splitter;
    ISkillCardService _skillCards;
    ILocalizationService _localization;
    PantheonAttributeSkillCard? _pantheonAttributeSkillCard;

    void Construct(IBubblePopupsService bubbles, IHexCardDescriptionSplitter splitter, ISkillCardService skillCards,
        ILocalizationService localization) =>
        (_bubbles, _splitter, _skillCards, _localization) = (bubbles, splitter, skillCards, localization);

    public void UpdateSkillCard(PantheonAttributeSkillCard? card)
    {
        // Read before the field is overwritten. Only a change from empty to filled pops in; going
        // from one card to another, or setting the same card again, sets the icon without
        // animation.
        var isNew = card != null && _pantheonAttributeSkillCard == null;
        _pantheonAttributeSkillCard = card;
        _activeState.SetActive(card != null);
        _inactiveState.SetActive(card == null);
        if (card != null) _cardIcon.Sprite = card.GetIcon();
        if (isNew) _activeState.JLandInScale(0.3f, 0.3f, Ease.EaseOutBack);
    }

    protected override void OnCreated() => UpdateSkillCard(null);

    void BUTTON_OnClick()
    {
        if (_pantheonAttributeSkillCard is not { } card) return;

        // The bubble is anchored at the middle of the slot's upper edge on screen: a slot from x
        // 100 to 200 gives x 150.
        var area = GetComponent<Box>()!.ScreenRect;
        _bubbles.ShowCustomBubble(_bubbleTooltipPrefab, bubble =>
        {
            var (trigger, text) = UIPantheonSkillItemVisuals.Describe(card, _skillCards, _splitter);
            ((TextWithTitleAndSubtitleBubble)bubble).Show(card.GetName(_localization), trigger, text);
        }, new Vector2(area.Center.X, area.Top));
    }
}
