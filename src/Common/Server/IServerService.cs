namespace Brimvale.Common.Server;

/// <summary>What the start of the game needs of the game server.</summary>
public interface IServerService
{
    /// <summary>Completes when the first attempt to sign in has ended, or has taken too long; it never fails.</summary>
    Task StartServer(string? zarnokId);

    /// <summary>The player's id on the server; empty without a session.</summary>
    string GetUserId();
}
