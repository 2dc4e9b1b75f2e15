/*
 * Fronts the star balance for the other services and notes the balance once per server day. Reads
 * and changes pass straight to the repository, whose event also serves as this service's own.
 * RecordTheDay needs both the loaded save and the server time, which may arrive in either order,
 * so Initialize hooks it to both as well as to the change of date.
 */
using System.Numerics;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Features.Wallets;
using Brimvale.UI.Panels;

namespace Brimvale.Features.BlueStars;

public sealed class BlueStarsService(BlueStarsRepository repository, ScenePanels panels, IDateTimeService dateTime, World world)
    : IBlueStarsService, IInitializable, IDisposable
{
    UIBlueStarsGainPanelData? _currentGainPanelData;

    public event Action<long>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    public void Initialize()
    {
        dateTime.OnServerTimeBecameAvailable += RecordTheDay;
        dateTime.OnDateChanged += RecordTheDay;
        repository.WhenLoaded(RecordTheDay);
    }

    public void Dispose()
    {
        dateTime.OnServerTimeBecameAvailable -= RecordTheDay;
        dateTime.OnDateChanged -= RecordTheDay;
    }

    public bool IsLoaded() => repository.IsLoaded();

    public long GetAmount() => repository.GetAmount();

    /// <summary>
    /// A negative amount is stored as zero.
    /// </summary>
    public void SetAmount(long amount) => repository.SetAmount(Math.Max(amount, 0));

    public void AddAmount(long amount) => repository.SetAmount(Amounts.Sum(GetAmount(), amount));

    public void AnimateStarsGain(long amount, Vector2 position, bool displayLevelDisplay, SceneObject? displayLevelGo)
    {
        // While a gain panel is still running, further stars join it, and the new position and
        // level display are ignored.
        if (_currentGainPanelData is { Done: false })
        {
            _currentGainPanelData.TriggerMoreRewards(amount);
            return;
        }

        // Without a panel that can open this one, the animation is dropped; the balance is not
        // touched here in any case.
        if (panels.Current?.CanOpen<IUIBlueStarsGainPanel>() != true) return;
        // Zero stands for "no position given" and becomes the centre of the screen.
        if (position == Vector2.Zero) position = world.Screen.Size / 2;
        _currentGainPanelData = new UIBlueStarsGainPanelData(amount, position, displayLevelDisplay, displayLevelGo);
        panels.Current.Open<IUIBlueStarsGainPanel>(_currentGainPanelData);
    }

    public long GetPreviousDayCumulatedStars(int daysBefore)
    {
        var days = repository.GetDailyStarsCount();
        // With a history of 100, 150, 200, asking for 0 gives 200, for 1 gives 150 and for 5 the
        // oldest, 100. Entries are recorded days, so a day without play leaves no gap.
        return days.Count == 0 ? 0 : days[Math.Clamp(days.Count - 1 - daysBefore, 0, days.Count - 1)];
    }

    public long GetLastStarCountSeen() => repository.GetLastStarsCountSeen();

    public void ResetLastStarCountSeen() => repository.SetLastStarsCountSeen(GetAmount());

    void RecordTheDay()
    {
        if (!IsLoaded() || !dateTime.ServerTimeAvailable || !dateTime.IsNewDay(repository.GetLastDayIncrease(), EClock.Server))
            return;
        // Stores the whole balance, not the day's gain. The date set next makes further triggers
        // on the same server day do nothing.
        repository.AddDailyStarsCount(GetAmount());
        repository.SetLastDayIncrease(dateTime.ServerNow);
    }
}
