/*
 * Shows the raid's boss behind the choice of a hero and guards the way into battle. While shown,
 * the panel follows the raid's data and closes itself if the raid is disabled or still in preview.
 * The chosen hero isn't kept here but read from the transition service, where the hero list puts
 * him. BUTTON_Fight starts the battle only if CanFight finds no obstacle.
 */
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>Chooses the hero who goes to the boss, and sends him.</summary>
public sealed class UIGuildBossRaidSelectHeroesPanel : UIPanel, IUIGuildBossRaidSelectHeroesPanel
{
    StringWithTranslation _noHeroSelectedMessage = "raid.heroes.none";
    StringWithTranslation _noMoreTicketsMessage = "raid.tickets.none";
    StringWithTranslation _raidOverMessage = "raid.timer.finished";
    StringWithTranslation _nobodyLeftMessage = "raid.beaten";
    SceneryView _bossBackground;

    IGuildBossRaidService _raid;
    IGuildBossRaidVisualConfig _looks;
    IGuildBossRaidTransitionService _transition;
    IGameFlowService _flow;
    ISceneTransitionService _overlays;
    ILocalizationService _texts;
    IPopupTextMessageService _messages;

    void Construct(IGuildBossRaidService raid, IGuildBossRaidVisualConfig looks, IGuildBossRaidTransitionService transition,
        IGameFlowService flow, ISceneTransitionService overlays, ILocalizationService texts, IPopupTextMessageService messages)
    {
        (_raid, _looks, _transition) = (raid, looks, transition);
        (_flow, _overlays, _texts, _messages) = (flow, overlays, texts, messages);
    }

    public override void OnShowStart()
    {
        _raid.OnDataChanged += Refresh;
        Refresh();
    }

    protected override void OnShowEnd() => _overlays.PreloadGuildBossRaidTransition();

    /// <summary>
    /// Undoes the subscription made in OnShowStart; without it a hidden panel would go on
    /// refreshing.
    /// </summary>
    protected override void OnHideStart() => _raid.OnDataChanged -= Refresh;

    public void Refresh()
    {
        // A raid in another state, such as one that is over, leaves the panel open; CanFight then
        // refuses the fight.
        var data = _raid.GetBossRaidData();
        if (data.State is EGuildBossRaidState.Disabled or EGuildBossRaidState.Preview) Close();
        else _bossBackground.Drawing = _looks.GetBossConfig(data.BossID).BossBackground;
    }

    /// <summary>Tells the player what is in the way, if anything is.</summary>
    public bool CanFight(bool checkSelectedHero, bool checkTickets)
    {
        // The first obstacle found is the only one told. The raid's state and a beaten boss count
        // whatever the flags say. With no hero and 0 tickets in a running raid, both flags set
        // give the message about the hero; with checkSelectedHero false it is the one about
        // tickets.
        var data = _raid.GetBossRaidData();
        var obstacle = data.State != EGuildBossRaidState.OnGoing ? _raidOverMessage
            : data.IsBeaten ? _nobodyLeftMessage
            : checkSelectedHero && string.IsNullOrEmpty(_transition.GetSelectedHeroID()) ? _noHeroSelectedMessage
            : checkTickets && data.TicketsData.AvailableTickets <= 0 ? _noMoreTicketsMessage
            : null;
        if (obstacle != null) _messages.ShowMessage(_texts.GetTranslation(obstacle));
        return obstacle == null;
    }

    void BUTTON_Fight()
    {
        if (!CanFight(checkSelectedHero: true, checkTickets: true)) return;
        // Set before the flow leaves for the battle scene, as this panel may be gone afterwards.
        _transition.SetShouldOpenOnMainMenu(true);
        _flow.GoToGuildBossRaidBattleSceneLoader();
    }
}
