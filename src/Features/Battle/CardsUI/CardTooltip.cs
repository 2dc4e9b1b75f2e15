/*
 * Shows BattleDeck's name and text for a card in a bubble placed by the Box on the same object;
 * Construct must have run before Show.
 */
using Brimvale.Common.BubblePopups;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>Says above the small card on its object what that card does.</summary>
public sealed class CardTooltip : Component
{
    const float Width = 480;

    IBubblePopupsService _bubbles;
    BattleDeck _deck;

    void Construct(IBubblePopupsService bubbles, BattleDeck deck) => (_bubbles, _deck) = (bubbles, deck);

    public void Show(ISkillCardDefinition card, int picks = 1)
    {
        var (name, text) = _deck.Describe(card, picks);
        // The object must carry a Box. The anchor is centred, 8 percent of the height in from its
        // top.
        var area = GetComponent<Box>()!.ScreenRect;
        _bubbles.ShowTextWithTitleBubble(name, text, new Vector2(area.Center.X, area.Top + area.Height * 0.08f), Object, Width);
    }
}
