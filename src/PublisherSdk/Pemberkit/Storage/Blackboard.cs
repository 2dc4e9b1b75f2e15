using Brimvale.Engine.Storage;
using Zarnok.Internal;
using Zarnok.Ombra.Internal;

namespace Zarnok;

/// <summary>Values by key that the SDK's modules share and listen to. A key always holds values of one type.</summary>
public sealed class Blackboard(PublisherFiles files, IStoredSettings stored, ILog log) : IDisposable
{
    /// <summary>How the SDK's keys among the stored settings begin. The rest, with the device id and the token, are the game's.</summary>
    static readonly string[] OwnKeys =
    [
        "Pemberkit", "Zarnok", "Dialwise", "Kestrova", "Ombra", "FsCount", "RvCount", "AoCount", "RvUsed", "NativeAds_", "MRec_",
        "Audio_Ad_", "Activity_Days", "CrossPromoCount", "BackupFSCount", "BackupRVCount", "Feature.", "Campaign.", "purchaseCountKey",
        "LastPurchasedDateKey", "currentStep", "cycleCount", "rewardIndex", "rerollCount", "spinUsed", .. OmbraSignalsConstants.StoredKeys,
    ];

    readonly Dictionary<string, object> _sessionData = [];
    readonly PersistentData _persistentData = new(new FileIO(files, log), log);

    public T Get<T>(string key, T fallback) => Find<T>(key) is { } found ? found.Value : fallback;

    /// <summary>For this run only.</summary>
    public void Set<T>(string key, T value) => FindOrMake<T>(key).Value = value;

    public void SetPersistent<T>(string key, T value)
    {
        Set(key, value);
        _persistentData.Set(key, value);
    }

    public void Subscribe<T>(string key, Action<T> onChanged) => FindOrMake<T>(key).OnValueChanged += onChanged;

    public void UnSubscribe<T>(string key, Action<T> onChanged) => FindOrMake<T>(key).OnValueChanged -= onChanged;

    public bool HasKey(string key) => _sessionData.ContainsKey(key) || _persistentData.HasKey(key);

    public void Remove(string key)
    {
        _sessionData.Remove(key);
        _persistentData.Remove(key);
    }

    public void ClearSessionCache() => _sessionData.Clear();

    /// <summary>Deletes the file and the SDK's stored settings. What is in memory stays, and the next write brings it back.</summary>
    public void ClearPersistentCache()
    {
        _persistentData.DeleteFile();
        foreach (var key in stored.Keys.Where(IsOwn).ToList()) stored.DeleteKey(key);
    }

    public void Dispose() => _persistentData.Dispose();

    static bool IsOwn(string key) => OwnKeys.Any(start => key.StartsWith(start, StringComparison.OrdinalIgnoreCase));

    ReactiveValue<T>? Find<T>(string key)
    {
        if (_sessionData.TryGetValue(key, out var known)) return (ReactiveValue<T>)known;
        return _persistentData.TryGet<T>(key, out var value) ? Add(key, value) : null;
    }

    ReactiveValue<T> FindOrMake<T>(string key) => Find<T>(key) ?? Add<T>(key, default!);

    ReactiveValue<T> Add<T>(string key, T value)
    {
        var reactive = new ReactiveValue<T>(value);
        _sessionData[key] = reactive;
        return reactive;
    }
}
