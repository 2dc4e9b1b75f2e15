using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>What this device remembers of the raid; the raid itself is the server's.</summary>
public sealed class GuildBossRaidRepositoryData : BaseData
{
    const int MostClaimsKept = 10;

    /// <summary>The raid that the rest speaks of.</summary>
    public string? CurrentEventID;

    /// <summary>Its rewards have been taken.</summary>
    public bool Claimed;

    /// <summary>The raids whose rewards were taken last, on whatever device.</summary>
    public List<string> ClaimedEventIDs = [];

    public int Attempts;

    // Dates are packed by DateTime.ToBinary.
    [SavedDate(EClock.Server)] public long BoostedHeroBinaryDate;
    public string? OnboardingShownID;
    [SavedDate(EClock.Server)] public long OnboardingShownBinaryDate;

    /// <summary>In whole seconds.</summary>
    public float LastVictoryDuration;

    public bool TutorialShown;
    public int NbRefreshButtonClicked;

    /// <summary>Older saves have them here, and without keys; today they are in <see cref="UnreportedFightsData"/>.</summary>
    public List<UnreportedFight> UnreportedFights = [];

    public override void MergeWith(BaseData other)
    {
        if (other is not GuildBossRaidRepositoryData data) return;

        // What was paid on this device must not be paid again because the other hasn't heard of it, or not even of that raid.
        // Older saves have no list yet.
        if (Claimed && CurrentEventID != null) SetClaimed(CurrentEventID);
        ClaimedEventIDs = [.. data.ClaimedEventIDs.Union(ClaimedEventIDs).TakeLast(MostClaimsKept)];

        // The champion rests, whichever device sent him last.
        var isSameRaid = CurrentEventID == data.CurrentEventID;
        BoostedHeroBinaryDate = isSameRaid ? Math.Max(BoostedHeroBinaryDate, data.BoostedHeroBinaryDate) : data.BoostedHeroBinaryDate;
        (Claimed, CurrentEventID, Attempts) = (data.Claimed || WasClaimed(data.CurrentEventID), data.CurrentEventID, data.Attempts);
        (OnboardingShownID, OnboardingShownBinaryDate, LastVictoryDuration) =
            (data.OnboardingShownID, data.OnboardingShownBinaryDate, data.LastVictoryDuration);
        (TutorialShown, NbRefreshButtonClicked) = (TutorialShown || data.TutorialShown, data.NbRefreshButtonClicked);
    }

    public bool WasClaimed(string? eventID) =>
        eventID != null && (ClaimedEventIDs.Contains(eventID) || Claimed && eventID == CurrentEventID);

    public void SetClaimed(string eventID)
    {
        Claimed |= eventID == CurrentEventID;
        ClaimedEventIDs.Remove(eventID);
        ClaimedEventIDs.Add(eventID);
        if (ClaimedEventIDs.Count > MostClaimsKept) ClaimedEventIDs.RemoveAt(0);
    }
}

public interface IGuildBossRaidRepository : IDataRepository
{
    /// <summary>For another raid than before, the rewards are still to be taken, unless another device has taken them.</summary>
    void SetCurrentEventID(string id);

    string? GetCurrentEventID();

    /// <summary>The raid is named, because a merge may have brought the id of one that another device has seen.</summary>
    void SetClaimed(string eventID);

    bool WasClaimed(string? eventID);
    int GetAttemptCount();
    void SetAttemptCount(int count);
    void SetLastVictoryDuration(float duration);
    DateTime GetLastBoostedHeroUseTime();
    void SetLastBoostedHeroUseTime(DateTime time);
    string? GetOnboardingShownID();
    void SetOnboardingShownID(string? id);
    DateTime GetLastOnboardingShownTime();
    void SetLastOnboardingShowntime(DateTime time);
    bool GetTutorialShown();
    void SetTutorialShown(bool value);
    int GetNbRefreshButtonClicked();
    void IncrementNbRefreshButtonClicked();
    void ClearNbRefreshButtonClicked();

    /// <summary>Those that an older version had not reported yet. From now on the caller keeps them.</summary>
    List<UnreportedFight> TakeFightsOfOlderSave();

    /// <inheritdoc cref="IDataHandler.CatchUp"/>
    Task CatchUp();
}

public sealed class GuildBossRaidRepository(IDataHandler dataHandler, GuildBossRaidRepositoryData data)
    : DataRepository<GuildBossRaidRepositoryData>(dataHandler, data), IGuildBossRaidRepository
{
    public void SetCurrentEventID(string id)
    {
        if (id == _data.CurrentEventID) return;
        (_data.CurrentEventID, _data.Claimed) = (id, _data.WasClaimed(id));
        Save();
    }

    public string? GetCurrentEventID() => _data.CurrentEventID;

    public void SetClaimed(string eventID)
    {
        if (_data.WasClaimed(eventID)) return;
        _data.SetClaimed(eventID);
        Save();
    }

    public bool WasClaimed(string? eventID) => _data.WasClaimed(eventID);
    public int GetAttemptCount() => _data.Attempts;
    public void SetAttemptCount(int count) => Change(ref _data.Attempts, count);
    public void SetLastVictoryDuration(float duration) => Change(ref _data.LastVictoryDuration, duration);
    public DateTime GetLastBoostedHeroUseTime() => StoredDate.Unpack(_data.BoostedHeroBinaryDate);
    public void SetLastBoostedHeroUseTime(DateTime time) => Change(ref _data.BoostedHeroBinaryDate, time.ToBinary());
    public string? GetOnboardingShownID() => _data.OnboardingShownID;
    public void SetOnboardingShownID(string? id) => Change(ref _data.OnboardingShownID, id);
    public DateTime GetLastOnboardingShownTime() => StoredDate.Unpack(_data.OnboardingShownBinaryDate);
    public void SetLastOnboardingShowntime(DateTime time) => Change(ref _data.OnboardingShownBinaryDate, time.ToBinary());
    public bool GetTutorialShown() => _data.TutorialShown;
    public void SetTutorialShown(bool value) => Change(ref _data.TutorialShown, value);
    public int GetNbRefreshButtonClicked() => _data.NbRefreshButtonClicked;

    public void IncrementNbRefreshButtonClicked()
    {
        _data.NbRefreshButtonClicked++;
        Save();
    }

    public void ClearNbRefreshButtonClicked()
    {
        _data.NbRefreshButtonClicked = 0;
        Save();
    }

    public List<UnreportedFight> TakeFightsOfOlderSave()
    {
        if (_data.UnreportedFights is not [_, ..] fights) return [];
        _data.UnreportedFights = [];
        Save();
        return fights;
    }
}
