/*
 * Sets the game mode from the panel data, fills the hero rows for it and starts the battle. Each
 * click on a hero is stored at once through the selection service under that mode, so the start
 * button has no heroes to hand over.
 */
using Brimvale.Common.GameFlow;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>Chooses both heroes of a friendly match and starts it; for a ranked one, only the opponent's.</summary>
public sealed class UIPantheonFriendlyHeroSelectionPanel : UIPanel, IUIPantheonFriendlyHeroSelectionPanel
{
    UIPantheonHeroRow _playerHeroes, _opponentHeroes;
    SceneObject _playerSelection;

    IPantheonService _pantheon;
    IPantheonHeroSelectionService _selection;
    IGameFlowService _gameFlow;
    EPantheonGameModeType _selectionGameModeType;

    void Construct(IPantheonService pantheon, IPantheonHeroSelectionService selection, IGameFlowService gameFlow) =>
        (_pantheon, _selection, _gameFlow) = (pantheon, selection, gameFlow);

    public override void OnShowStart()
    {
        // Opened without data, or with data of another type, the panel takes the friendly mode.
        var mode = _selectionGameModeType =
            (_panelData as UIPantheonFriendlyHeroSelectionPanelData)?.SelectionGameModeType ?? EPantheonGameModeType.Friendly;
        _pantheon.SetCurrentGameMode(mode);
        _playerSelection.SetActive(mode == EPantheonGameModeType.Friendly);
        // In other modes the player's row is hidden and not filled.
        if (mode == EPantheonGameModeType.Friendly)
        {
            _playerHeroes.Show(_selection.GetPlayerHeroDefinition(mode), hero => _selection.SetPlayerHeroDefinition(hero, mode));
        }
        _opponentHeroes.Show(_selection.GetOpponentHeroDefinition(mode), hero => _selection.SetOpponentHeroDefinition(hero, mode));
    }

    void BUTTON_OnStartClick()
    {
        // Set again so that the battle loads in this panel's mode, even if another was set in the
        // meantime.
        _pantheon.SetCurrentGameMode(_selectionGameModeType);
        _gameFlow.GoToPantheonBattleSceneLoader();
    }
}
