using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

// A fight must not be lost with an answer, so it is kept until the server has said yes or no. Sent twice, it counts once.
public sealed partial class GuildBossRaidService
{
    const int SecondsBetweenReports = 15;

    readonly HashSet<UnreportedFight> _sentFights = [];
    int _secondsToNextReport;

    public void CompleteFight(int bossIndex, int damagePer10000, string heroID, Action? onSuccess, Action? onFailure)
    {
        _guildBossRaidRepository.SetAttemptCount(GetAttemptCount() + 1);
        if (damagePer10000 < 1)
        {
            Fetch(onSuccess, Fail, displayErrors: true);
            return;
        }

        var fight = new UnreportedFight(_data.EventID ?? "", bossIndex, damagePer10000, heroID);
        _guildBossRaidRepository.AddUnreportedFight(fight);
        _data.LockedHeroIds.Add(heroID);
        Report(fight, onSuccess, Fail, displayErrors: true);

        void Fail()
        {
            OnServerFailure?.Invoke();
            onFailure?.Invoke();
        }
    }

    public bool IsFightUnreported() => _guildBossRaidRepository.GetUnreportedFights().Count > 0;

    void Report(UnreportedFight fight, Action? onSuccess, Action? onFailure, bool displayErrors)
    {
        _secondsToNextReport = SecondsBetweenReports;
        _sentFights.Add(fight);
        _backendService.CompleteFight(fight.BossIndex, fight.Damage, fight.HeroID, Count, Refuse, Keep, displayErrors);

        void Count()
        {
            Settle();
            if (_data.State != EGuildBossRaidState.Disabled && _data.BoostedHeroID == fight.HeroID)
                _guildBossRaidRepository.SetLastBoostedHeroUseTime(_dateTimeService.ServerNow);
            OnRaidBossFightCompleted?.Invoke();
            onSuccess?.Invoke();
        }

        void Refuse()
        {
            Settle();
            // Only this fight's entry: he stays where he is if he has fought before, on another device.
            _data.LockedHeroIds.Remove(fight.HeroID);
            onFailure?.Invoke();
        }

        void Keep()
        {
            _sentFights.Remove(fight);
            onFailure?.Invoke();
        }

        void Settle()
        {
            _sentFights.Remove(fight);
            _guildBossRaidRepository.RemoveUnreportedFight(fight);
        }
    }

    void SendUnreportedFights()
    {
        if (_secondsToNextReport-- > 0 || !_guildBossRaidRepository.IsLoaded() || !_backendService.IsInitialized()) return;
        if (_guildBossRaidRepository.GetUnreportedFights().Count == 0 || _sentFights.Count > 0) return;
        _secondsToNextReport = SecondsBetweenReports;
        Fetch(SendUnreportedFight, null, displayErrors: false);
    }

    // A report doesn't say to which raid it belongs, and would count in whichever is on.
    void SendUnreportedFight()
    {
        if (_guildBossRaidRepository.GetUnreportedFights() is not [var fight, ..] || _sentFights.Count > 0) return;
        if ((_data.EventID ?? "") == fight.EventID) Report(fight, null, null, displayErrors: false);
        else _guildBossRaidRepository.RemoveUnreportedFight(fight);
    }

    void LockHeroesOfUnreportedFights() => _data.LockedHeroIds.AddRange(_guildBossRaidRepository.GetUnreportedFights()
        .Where(fight => fight.EventID == _data.EventID).Select(fight => fight.HeroID));
}
