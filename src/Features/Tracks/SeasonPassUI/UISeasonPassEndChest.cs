/*
 * Draws the end chest from the service's counts and keeps nothing of its own but the claim
 * callback. Show sets that callback, and Refresh then reads everything anew. While the component
 * is enabled, a changed level or server date refreshes it too, and so does a press of the claim
 * button.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>The chest past the last level: how many more there are today, or when the next day brings some.</summary>
public sealed class UISeasonPassEndChest : Component
{
    SceneObject availableRoot;
    SceneObject _lockerRoot;
    Text _counterTMP;
    Text _description;
    UITimerDisplay _timerDisplay;

    ISeasonPassService _pass;
    IDateTimeService _clock;
    Action? _onClaim;

    void Construct(ISeasonPassService pass, IDateTimeService clock) => (_pass, _clock) = (pass, clock);

    public void Show(Action onClaim)
    {
        _onClaim = onClaim;
        Refresh();
    }

    protected override void OnEnabled()
    {
        _pass.OnLevelChanged += Refresh;
        _clock.OnServerDateChanged += Refresh;
    }

    protected override void OnDisabled()
    {
        _pass.OnLevelChanged -= Refresh;
        _clock.OnServerDateChanged -= Refresh;
    }

    void BUTTON_Claim()
    {
        _onClaim?.Invoke();
        Refresh();
    }

    void Refresh()
    {
        var (unclaimed, remaining) = (_pass.GetEndChestUnclaimedCount(), _pass.GetEndChestRemainingCount());
        var (most, last) = (_pass.GetEndChestMaxDailyAmount(), _pass.GetLevelsCount());
        // Nothing to claim and nothing more to earn today: only then do the lock and the timer to
        // the next day replace the counter.
        var isSpent = unclaimed == 0 && remaining == 0;
        // The points between two neighbouring levels past the last one, for the description.
        var step = _pass.GetLevelStartXP(last + 2) - _pass.GetLevelStartXP(last + 1);
        _description.SetKey(most >= 1 ? "season.endChest.text" : "season.endChest.noLimit", step, most);
        _counterTMP.Object.SetActive(!isSpent);
        // With a daily limit of 5, 2 unclaimed and 2 remaining show "4/5"; the minimum keeps a
        // larger sum at "5/5". A limit below 1 means none, and just the unclaimed are counted.
        _counterTMP.Value = most >= 1 ? $"{Math.Min(unclaimed + remaining, most)}/{most}" : unclaimed.ToString();
        availableRoot.SetActive(unclaimed > 0);
        _lockerRoot.SetActive(isSpent);
        _timerDisplay.Object.SetActive(isSpent);
        _timerDisplay.SetEndTime(_clock.Today.AddDays(1));
    }
}
