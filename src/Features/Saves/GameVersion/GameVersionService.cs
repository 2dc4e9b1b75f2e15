/*
 * Compares the running version with the saved one when the save has loaded, and tells subscribers
 * if they differ. A newly created save gets the running version as both its first and its last; a
 * loaded one has an unreadable first version filled in and its last brought up to date. Versions
 * are stored as text, and the getters fall back to the running version when it can't be parsed.
 */
using Brimvale.Common.GameVersion;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.GameVersion;

public sealed class GameVersionService : IGameVersionService, IGameVersionMigrationTarget
{
    const string FirstInstalledVersionKey = "FirstInstalledVersion";

    static readonly Version Unknown = new(0, 1);

    readonly GameVersionRepository _repository;
    readonly IStoredSettings _settings;
    readonly Version _running;
    Action? _onGameVersionChanged;
    bool _versionChanged;

    public GameVersionService(GameVersionRepository repository, IStoredSettings settings, World world)
    {
        _repository = repository;
        _settings = settings;
        _running = Version.Parse(world.Application.Version);
        // The callbacks use the fields above, so those have to be set before.
        repository.WhenRepositoryCreated(OnRepositoryCreated);
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public Version GetGameVersion() => Parse(_repository.GameVersion) ?? _running;

    public Version GetFirstInstalledVersion() => Parse(_repository.FirstInstalledVersion) ?? _running;

    public void SubscribeToGameVersionChanged(Action callback)
    {
        // Whoever comes after the change is called at once and not added, as the list is called no
        // more than once a run.
        if (_versionChanged) callback();
        else _onGameVersionChanged += callback;
    }

    public void UnsubscribeFromGameVersionChanged(Action callback) => _onGameVersionChanged -= callback;

    public void SetGameVersion(Version version) => _repository.GameVersion = version.ToString();

    public void SetFirstInstalledVersion(Version version)
    {
        _repository.FirstInstalledVersion = version.ToString();
        _settings.SetString(FirstInstalledVersionKey, version.ToString());
    }

    public bool GetIsRevampMigrationFinished() => _repository.RevampMigrationFinished;

    public void SetRevampMigrationFinished(bool finished) => _repository.RevampMigrationFinished = finished;

    public bool IsRepositoryLoaded() => _repository.IsLoaded();

    static Version? Parse(string? text) => Version.TryParse(text, out var version) ? version : null;

    void OnRepositoryCreated()
    {
        SetGameVersion(_running);
        SetFirstInstalledVersion(_running);
    }

    void OnRepositoryLoaded()
    {
        if (Parse(_repository.FirstInstalledVersion) == null) SetFirstInstalledVersion(_running);
        // A missing or unreadable version counts as 0.1, so it is taken for a change unless 0.1 is
        // what runs.
        if ((Parse(_repository.GameVersion) ?? Unknown) == _running) return;
        // Stored before the listeners are called, so that they already read the new version.
        SetGameVersion(_running);
        // Once a run: listeners reset battles, and a merge with an older device's copy brings its version back.
        if (_versionChanged) return;
        // Set before the call, so that a callback subscribed by one of the listeners is answered
        // at once and not lost.
        _versionChanged = true;
        _onGameVersionChanged?.Invoke();
    }
}
