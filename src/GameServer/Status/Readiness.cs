using System.Data.Common;

namespace Brimvale.GameServer;

/// <summary>Whether players' saves can be stored. Anybody may ask, so what was found is told again for some seconds.</summary>
sealed class Readiness(IGameStore store, GameServerSettings settings)
{
    const int KeptMilliseconds = 3000;

    /// <summary>A small change may still fit onto a full disk, while saves are refused.</summary>
    const long Room = 16 << 20;

    readonly Lock _looking = new();
    long _looked = long.MinValue;
    string? _fault;

    public object Check()
    {
        lock (_looking)
        {
            if (_looked == long.MinValue || Environment.TickCount64 - _looked > KeptMilliseconds)
            {
                var (fault, cause) = FindFault();
                if (_fault == null && cause != null) settings.Log($"The store can't be written: {cause}");
                (_fault, _looked) = (fault, Environment.TickCount64);
            }
            return _fault == null ? Api.Empty : throw Refusal.Unavailable(_fault);
        }
    }

    /// <returns>What anybody is told, and the cause if it is not in the log yet.</returns>
    (string? Fault, string? Cause) FindFault()
    {
        try
        {
            store.Transact(data =>
            {
                data.PutSetting("ready", settings.Time.Seconds().AsTimeText());
                return 0;
            });
            if (settings.Database is not { Length: > 0 }) SqliteStore.RequireRoom(settings.DataFolder, Room);
            return default;
        }
        catch (ApiResponseException refusal)
        {
            return (refusal.Message, null);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or DbException)
        {
            return ("The server's store can't be written.", error.Message);
        }
    }
}
