/*
 * Serves one connection with a loop of read, parse, act and answer. Run takes what each read
 * returns as one whole request, which holds as long as the client keeps to LongestMessage and
 * waits for its answer before sending again. Handlers share the storage they are given, so a state
 * saved over one connection can be loaded over another.
 */
using System.Net.Sockets;
using System.Text;
using RemoteStorage;

namespace FakeBackend;

/// <summary>Reads one client's requests until he leaves.</summary>
public sealed class ClientHandler(TcpClient client, IStorage storage)
{
    const long UnknownUser = 0;

    readonly NetworkStream _stream = client.GetStream();

    public async Task Run(CancellationToken stop)
    {
        // Closes the connection however the loop ends, be it by a leaving client, a stop or a
        // failure.
        using var connection = client;
        var buffer = new byte[NetworkClient.LongestMessage];
        // A read of 0 bytes means that the client has closed its side.
        while (await _stream.ReadAsync(buffer, stop) is > 0 and var length)
        {
            var text = Encoding.ASCII.GetString(buffer, 0, length);
            Console.WriteLine($"Raw data received: {text}");
            await ProcessMessage(text);
        }
    }

    /// <summary>An unknown command gets no answer.</summary>
    public async Task ProcessMessage(string content)
    {
        var request = ClientRequest.Parse(content);
        switch (request.Command)
        {
            case ClientRequest.LoadState:
                await SendResponseMessage(storage.LoadPlayerState(UnknownUser, request.Timestamp));
                break;
            case ClientRequest.SaveState:
                storage.SaveGameStateFromUser(UnknownUser, request.Timestamp, request.Data);
                await SendResponseMessage("Status:Complete");
                break;
        }
    }

    /// <summary>
    /// Writing zero bytes would send nothing and leave the client waiting in its read, so an empty
    /// state goes out as Nothing.
    /// </summary>
    public Task SendResponseMessage(string response) =>
        _stream.WriteAsync(Encoding.UTF8.GetBytes(response == "" ? NetworkClient.Nothing : response)).AsTask();

    public sealed record ClientRequest(string Command, string Timestamp, string Data)
    {
        public const string LoadState = "LoadState";
        public const string SaveState = "SaveState";

        /// <summary>What is missing is empty, and what is too much is dropped.</summary>
        public static ClientRequest Parse(string content)
        {
            // "LoadState" alone gives one part, so Timestamp and Data become empty; of "a|b|c|d"
            // the "d" is lost.
            var parts = content.Split(NetworkClient.Separator);
            return new ClientRequest(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
        }

        public override string ToString() => string.Join(NetworkClient.Separator, Command, Timestamp, Data);
    }
}
