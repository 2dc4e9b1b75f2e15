using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Mining;

/// <summary>The way into an open mine, in a game whose pets' screen has none.</summary>
public sealed class UIMiningShortcut : Component
{
    SceneObject _button;

    IPanelService _panelService;
    IMiningService _mine;
    GameConfig _gameConfig;

    void Construct(IPanelService panelService, IMiningService mine, GameConfig gameConfig) =>
        (_panelService, _mine, _gameConfig) = (panelService, mine, gameConfig);

    protected override void OnEnabled() => _button.SetActive(_mine.IsAvailable() && !_gameConfig.MiningConfig.PlaceInPetsScreen);

    void BUTTON_OpenMiningPanel() => _panelService.Open<IMiningPanel>();
}
