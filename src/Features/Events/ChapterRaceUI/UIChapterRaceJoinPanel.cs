/*
 * Adds to the rules panel a note that shows when the race gives this week's token, and leads from
 * joining to the leaderboard.
 */
using Brimvale.Common.LiveEvents;

namespace Brimvale.UI.Events.ChapterRace;

public sealed class UIChapterRaceJoinPanel : UILiveEventRulesPanel, IUIChapterRaceJoinPanel
{
    SceneObject _tokenNote;

    IChapterRaceService _race;
    IWeeklyTopTokenService _weeklyToken;

    protected override ILiveEvent Event => _race;
    protected override bool NeedsName => true;

    void Construct(IChapterRaceService race, IWeeklyTopTokenService weeklyToken) => (_race, _weeklyToken) = (race, weeklyToken);

    protected override void OnEventStateChanged()
    {
        base.OnEventStateChanged();
        _tokenNote.SetActive(_weeklyToken.IsGivingSGearTokenThisWeek(_race));
    }

    protected override void Join()
    {
        _race.JoinEvent();
        Close();
        // The state is read after JoinEvent, so the leaderboard stays shut if the join didn't take
        // effect.
        if (_race.EventState == LiveEventState.ActiveJoined) _panelService.Open<IUIChapterRaceLeaderboardPanel>();
    }
}
