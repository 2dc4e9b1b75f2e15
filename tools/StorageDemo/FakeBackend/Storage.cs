namespace FakeBackend;

public interface IStorage
{
    void SaveGameStateFromUser(long userId, string timestamp, string data);

    /// <summary>Empty before anything was saved.</summary>
    string LoadPlayerState(long userId, string timestamp);
}

/// <summary>Remembers only the latest state, whoever sent it.</summary>
public sealed class Storage : IStorage
{
    public string LastReceivedMessage { get; private set; } = "";

    public void SaveGameStateFromUser(long userId, string timestamp, string data) => LastReceivedMessage = data;

    public string LoadPlayerState(long userId, string timestamp) => LastReceivedMessage;
}
