namespace Zarnok.Backend.Server;

/// <summary>What the server would not take from this player, until there is a screen to tell them on. Each is told once in a run.</summary>
public sealed class ServerRefusals
{
    readonly HashSet<ServerRefusal> _known = [];
    readonly Queue<ServerRefusal> _untold = [];

    public void Add(ServerRefusal refusal)
    {
        if (_known.Add(refusal)) _untold.Enqueue(refusal);
    }

    public bool TryTake(out ServerRefusal refusal) => _untold.TryDequeue(out refusal);
}

/// <param name="Text">The key of the text that tells it.</param>
/// <param name="Reason">The key of a sentence that the text leaves a place for, if it does.</param>
public readonly record struct ServerRefusal(string Text, string? Reason = null);
