namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>A server's clock, which stands where the test has set it.</summary>
sealed class ServerClock : TimeProvider
{
    public DateTimeOffset Now { get; set; }

    public override DateTimeOffset GetUtcNow() => Now;
}
