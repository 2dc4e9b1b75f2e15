/*
 * Runs the reveal in step with the panel's stages: the card is set up as the panel opens, the
 * close button, sound and effect follow once it is open, and the claim is tracked after it has
 * hidden.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Cards;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardsUnlock;

/// <summary>Shows the card that a battle has added to the player's deck.</summary>
public sealed class UICardsUnlockPanel : UIPanel<UICardsUnlockPanelData>, IUICardsUnlockPanel
{
    RevampUISkillCardItemWithStats _card;
    SceneObject _closeButton;
    IAudioService _audio;
    ITutorialAnalyticsService _funnel;
    IMainChapterService _chapters;

    void Construct(IAudioService audio, ITutorialAnalyticsService funnel, IMainChapterService chapters) =>
        (_audio, _funnel, _chapters) = (audio, funnel, chapters);

    public override void OnShowStart()
    {
        // Stays hidden until OnShowEnd, so this button cannot cut the opening short.
        _closeButton.SetActive(false);
        _card.ShowSkill(_panelData.Item.Card, currentActivationsCount: 0, level: 0, defenseFactor: BigFloat.One);
    }

    protected override void OnShowEnd()
    {
        _closeButton.JShowScalePop();
        _audio.PlaySfx("card-epic");
        World.Effects.Play("card-legendary-reveal", _card.Transform);
    }

    protected override void OnHideEnd()
    {
        // The step ends in the top completed chapter, such as 4, and is tracked before OnClose
        // hands control back.
        _funnel.TrackTutorialStep(ITutorialAnalyticsService.CARD_CLAIM + _chapters.GetTopCompletedChapter());
        _panelData.OnClose?.Invoke();
    }
}
