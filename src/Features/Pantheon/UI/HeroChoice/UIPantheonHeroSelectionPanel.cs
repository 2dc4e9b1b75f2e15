using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>Chooses the hero for ranked matches, who is also that of the chapters. From here one gets to a friendly match.</summary>
public sealed class UIPantheonHeroSelectionPanel : UIPanel, IUIPantheonHeroSelectionPanel
{
    UIPantheonHeroRow _playerHeroes;
    IPantheonHeroSelectionService _selection;

    void Construct(IPantheonHeroSelectionService selection) => _selection = selection;

    public override void OnShowStart() => _playerHeroes.Show(_selection.GetPlayerHeroDefinition(EPantheonGameModeType.Main),
        hero => _selection.SetPlayerHeroDefinition(hero, EPantheonGameModeType.Main));

    void BUTTON_OnFriendlyClick() => _panelService.Open<IUIPantheonFriendlyHeroSelectionPanel>();
}
