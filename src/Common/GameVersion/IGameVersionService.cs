namespace Brimvale.Common.GameVersion;

/// <summary>Which version of the game last ran, and which was installed first.</summary>
public interface IGameVersionService
{
    Version GetGameVersion();

    Version GetFirstInstalledVersion();

    /// <summary>Calls back when the save turns out to come from another version; at once if that is known already.</summary>
    void SubscribeToGameVersionChanged(Action callback);

    void UnsubscribeFromGameVersionChanged(Action callback);
}
