using Brimvale.Common.LiveEvents;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>The rules. The race joins itself, so the button is rarely needed.</summary>
public sealed class UITolvatRaceJoinPanel : UILiveEventRulesPanel
{
    ITolvatRaceService _race;

    protected override ILiveEvent Event => _race;
    protected override bool NeedsName => true;

    void Construct(ITolvatRaceService race) => _race = race;

    protected override void Join()
    {
        _race.JoinEvent();
        Close();
        if (_race.EventState == LiveEventState.ActiveJoined) _panelService.Open<IUITolvatRaceTiersPanel>();
    }
}
