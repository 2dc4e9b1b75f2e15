/*
 * Fills in the name and status of whoever has finished choosing, then shows itself.
 * DisplayFeedback sets the texts first and activates the object last; that activation runs
 * OnEnabled, which hides the objects whose place it takes. Nothing here shows those objects again,
 * so whoever hides this view has to see to them.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;


namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Says in the title's place who has chosen, and what: a card, several, or to save up.</summary>
public sealed class UISkillsSelectionFinishedFeedbackView : Component
{
    Text _playerNameText;
    Text _playerStatusText;
    Text _opponentStatusText;
    Text _multipleCardsStatusText;
    SceneObject _skippedIcon;
    StringWithTranslation _skippedTemplate;
    StringWithTranslation _singleCardSelectedTemplate;
    StringWithTranslation _multipleCardSelectedTemplate;
    List<SceneObject> _toHideWhenAppears = [];

    IPantheonMatchmakingCustomizationService _players;

    void Construct(IPantheonMatchmakingCustomizationService players) => _players = players;

    protected override void OnEnabled()
    {
        foreach (var other in _toHideWhenAppears) other.SetActive(false);
    }

    public void DisplayFeedback(int cardsSelectedAmount, bool isPlayerLane)
    {
        _playerNameText.Value = (isPlayerLane ? _players.GetLocalPlayerCustomizationInfo() : _players.GetBotCustomizationInfo()).Name;
        _playerNameText.Color = isPlayerLane ? LaneColors.Own : LaneColors.Rival;
        _skippedIcon.SetActive(cardsSelectedAmount < 1);

        // More than one card uses the shared text for either side; none or one uses the side's
        // own. So 3 gives the multiple text, while 1 or 0 in the rival's lane gives
        // _opponentStatusText.
        var status = cardsSelectedAmount > 1 ? _multipleCardsStatusText : isPlayerLane ? _playerStatusText : _opponentStatusText;
        foreach (var text in (Text[])[_playerStatusText, _opponentStatusText, _multipleCardsStatusText])
            text.Object.SetActive(text == status);
        // Only this template is given the number; the other two are set by key alone.
        if (cardsSelectedAmount > 1) status.SetKey(_multipleCardSelectedTemplate.Key, cardsSelectedAmount);
        else status.SetKey((cardsSelectedAmount < 1 ? _skippedTemplate : _singleCardSelectedTemplate).Key);

        Object.SetActive(true);
        Transform.JPunch(new Vector2(0.12f));
    }
}
