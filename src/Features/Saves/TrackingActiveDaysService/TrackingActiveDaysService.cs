/*
 * Counts the server days on which the game runs. The server time arriving, the server date
 * changing and the save being loaded all lead to the same check, because they can come in any
 * order and the count needs both the time and the save.
 */
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Time;

public sealed class TrackingActiveDaysService(TrackingActiveDaysRepository repository, IDateTimeService dateTimeService)
    : ITrackingActiveDaysService, IInitializable, IDisposable
{
    public bool IsInitialized() => dateTimeService.ServerTimeAvailable && repository.IsLoaded();

    public int GetAmountOfActiveDays() => repository.GetAmountOfActiveDays();

    public void Initialize()
    {
        dateTimeService.OnServerTimeBecameAvailable += UpdateAmountOfActiveDays;
        dateTimeService.OnServerDateChanged += UpdateAmountOfActiveDays;
        repository.WhenLoaded(UpdateAmountOfActiveDays);
    }

    public void Dispose()
    {
        dateTimeService.OnServerTimeBecameAvailable -= UpdateAmountOfActiveDays;
        dateTimeService.OnServerDateChanged -= UpdateAmountOfActiveDays;
    }

    void UpdateAmountOfActiveDays()
    {
        // CountDay overwrites the date compared here, so further triggers on the same day add
        // nothing.
        if (IsInitialized() && dateTimeService.IsNewDay(repository.GetLastCheckDate(), EClock.Server))
            repository.CountDay(dateTimeService.ServerNow.Date);
    }
}
