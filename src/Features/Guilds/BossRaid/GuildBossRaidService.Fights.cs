/*
 * Records finished fights and reports them to the server one at a time, oldest first.
 * CompleteFight stores the fight, reserves its hero and starts the report; an answer removes the
 * fight and moves on to the next, while a failure leaves it for the timer in ReportFightsWhenDue.
 * AwaitsAnswer keeps a second report from starting meanwhile.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// A fight must not be lost with an answer, so it is kept until the server has said yes or no. Its key makes sending it again harmless.
public sealed partial class GuildBossRaidService
{
    const int SecondsBetweenReports = 15;

    int _secondsToNextReport;

    /// <summary>For whoever has ended the last fight, until there is news of it.</summary>
    Action<bool>? _tellOfLastFight;

    public bool AwaitsAnswer { get; private set; }

    public void CompleteFight(int bossIndex, int damagePer10000, string heroID, Action? onSuccess, Action? onFailure)
    {
        _guildBossRaidRepository.SetAttemptCount(GetAttemptCount() + 1);
        // A fight without damage isn't reported, yet it has counted as an attempt; the callbacks
        // then tell how the fetch went.
        if (damagePer10000 < 1)
        {
            Fetch(onSuccess, Fail, displayErrors: true);
            return;
        }

        _fights.Add(new UnreportedFight(Guid.NewGuid().ToString("N"), _data.EventID ?? "", bossIndex, damagePer10000, heroID));
        _data.Reserve(heroID);
        _tellOfLastFight = isCounted =>
        {
            if (isCounted) onSuccess?.Invoke();
            else Fail();
        };
        ReportOldestFight();

        void Fail()
        {
            OnServerFailure?.Invoke();
            onFailure?.Invoke();
        }
    }

    public bool IsFightUnreported() => _fights.All.Count > 0;

    // In their order, so that an answer is for the last fight if none is left to report.
    void ReportOldestFight()
    {
        _secondsToNextReport = SecondsBetweenReports;
        if (AwaitsAnswer || _fights.All is not [var fight, ..]) return;
        AwaitsAnswer = true;
        // Sent only once the fights are written, so that a crash can't lose one already under way.
        // Errors are shown only while somebody waits for the outcome; later retries are silent.
        _fights.WhenWritten(() =>
            _backendService.CompleteFight(fight, Count, Refuse, Keep, displayErrors: _tellOfLastFight != null));

        void Count()
        {
            Settle();
            if (_data.State != EGuildBossRaidState.Disabled && _data.BoostedHeroID == fight.HeroID)
                _guildBossRaidRepository.SetLastBoostedHeroUseTime(_dateTimeService.ServerNow);
            OnRaidBossFightCompleted?.Invoke();
            GoOn(isCounted: true);
        }

        void Refuse(string errorCode)
        {
            Settle();
            OnRaidBossFightRefused?.Invoke(errorCode);
            GoOn(isCounted: false);
        }

        // No answer came, so the fight stays in the list and its hero stays reserved. The waiting
        // caller hears of a failure now, though a later retry may still count.
        void Keep()
        {
            AwaitsAnswer = false;
            TellOfLastFight(isCounted: false);
        }

        // Must run before GoOn: with AwaitsAnswer still set the next report would return at once,
        // and with the fight still listed it would be sent again. The hero is released only if the
        // raid is still the one he fought in.
        void Settle()
        {
            AwaitsAnswer = false;
            _fights.Remove(fight);
            if (_data.EventID != fight.EventID) return;
            _data.Release(fight.HeroID);
            OnDataChanged?.Invoke();
        }

        void GoOn(bool isCounted)
        {
            if (IsFightUnreported()) ReportOldestFight();
            else TellOfLastFight(isCounted);
        }
    }

    void TellOfLastFight(bool isCounted)
    {
        var tell = _tellOfLastFight;
        // Cleared before the call, so that each caller is told once and may end another fight from
        // within the callback.
        _tellOfLastFight = null;
        tell?.Invoke(isCounted);
    }

    void ReportFightsWhenDue()
    {
        if (!_fights.CanBeAnswered) return;
        foreach (var fight in _guildBossRaidRepository.TakeFightsOfOlderSave()) _fights.Add(fight.WithKey());
        // After a report the count starts at 15, so the sixteenth tick finds 0 and tries again. If
        // the server isn't ready, the count falls below 0 and the report stays due.
        if (_secondsToNextReport-- <= 0 && _backendService.IsInitialized()) ReportOldestFight();
    }

    /// <summary>
    /// Fresh data from the server can't know of fights it hasn't been told about, so their heroes
    /// are reserved anew.
    /// </summary>
    void ReserveForUnreportedFights()
    {
        foreach (var fight in _fights.All.Where(fight => fight.EventID == _data.EventID)) _data.Reserve(fight.HeroID);
    }
}
