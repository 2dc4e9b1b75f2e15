namespace Brimvale.Common.Server;

/// <summary>Something that the player has just done and the server should hear before the game closes. Each feature binds its own.</summary>
public interface IReportToServer
{
    /// <summary>It has been sent, and the answer is under way.</summary>
    bool AwaitsAnswer { get; }
}
