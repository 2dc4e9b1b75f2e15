using Brimvale.Common.Campaign;
using Brimvale.Core.PanelService;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

public sealed record UIPantheonBattlePanelData(IMainChaptersBattleService MainChaptersBattleService) : UIPanelData;

/// <summary>The display of one lane: its energy and, in the player's, the way out and what victory waves bring.</summary>
public sealed class UIPantheonBattlePanel : UIPanel<UIPantheonBattlePanelData>
{
    Template _energyCounter;
    SceneObject _ownPlace;
    SceneObject _rivalPlace;
    List<SceneObject> _onlyForPlayer = [];
    List<SceneObject> _onlyForRival = [];
    float _introSlideOffset = 300;
    float _introSlideDuration = 0.5f;

    IInstantiator _instantiator;
    IPantheonLaneLevelBehaviour _lane;

    void Construct(IInstantiator instantiator, IPantheonLaneLevelBehaviour lane) => (_instantiator, _lane) = (instantiator, lane);

    public override void OnPanelCreated()
    {
        foreach (var part in _onlyForPlayer) part.SetActive(!_lane.IsBot);
        foreach (var part in _onlyForRival) part.SetActive(_lane.IsBot);
        var counter = _instantiator.Instantiate(_energyCounter, _lane.IsBot ? _rivalPlace : _ownPlace);
        counter.Transform.LocalPosition = new Vector2(-_introSlideOffset, 0);
        counter.Transform.MoveLocalTo(Vector2.Zero, _introSlideDuration).Eased(Ease.EaseOutBack);
    }

    void BUTTON_OpenPausePanel() => _panelService.Open<IPausePanel>(new PausePanelData(_panelData.MainChaptersBattleService));
}

/// <summary>Covers the display of a lane whose part in the match is over.</summary>
public sealed class UIPantheonLaneEmptyPanel : UIPanel;
