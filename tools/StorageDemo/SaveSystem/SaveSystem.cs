namespace SaveSystem;

/// <summary>What the save system needs of a storage. Each storage gets an adapter that offers it.</summary>
public interface IRequirements
{
    /// <summary>None if nothing was saved at that time.</summary>
    Task<string?> Load(DateTime timestamp);

    Task Save(DateTime timestamp, string text);
}

public sealed class GameState(string content)
{
    public string Content => content;

    public override string ToString() => content;
}

/// <summary>Saves and restores a game, wherever that may be.</summary>
public sealed class SaveSystem(IRequirements requirements)
{
    public IRequirements Requirements => requirements;

    public Task SaveNewSaveState(DateTime timestamp, GameState gameState) => requirements.Save(timestamp, gameState.ToString());

    public async Task<GameState> LoadLastSaveState(DateTime timestamp) => new(await requirements.Load(timestamp) ?? "");
}
