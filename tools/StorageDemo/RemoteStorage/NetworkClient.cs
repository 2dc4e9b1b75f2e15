using System.Globalization;
using System.Net.Sockets;
using System.Text;

namespace RemoteStorage;

/// <summary>
/// Talks to a server in short texts: command, time and content with a bar between them. A text goes out in one piece and is answered in
/// one, so only what fits is sent.
/// </summary>
public sealed class NetworkClient : IDisposable
{
    public const int LongestMessage = 256;
    public const char Separator = '|';

    /// <summary>What a server answers in place of an empty text, which nobody would receive.</summary>
    public const string Nothing = "\0";

    const string LoadState = "LoadState";
    const string SaveState = "SaveState";

    readonly TcpClient _tcpClient;
    readonly NetworkStream _stream;

    public NetworkClient(string hostname, int port)
    {
        _tcpClient = new TcpClient(hostname, port);
        _stream = _tcpClient.GetStream();
    }

    public Task<string> GetData(DateTime timestamp) => SendCommand(LoadState, timestamp, "");

    public Task<string> PostData(DateTime timestamp, string message) => SendCommand(SaveState, timestamp, message);

    /// <exception cref="ArgumentException">The content would not arrive as it is.</exception>
    public async Task<string> SendCommand(string command, DateTime timestamp, string content)
    {
        if (content.Contains(Separator) || !Ascii.IsValid(content) || content.Contains('\0'))
            throw new ArgumentException($"Only plain letters without '{Separator}' can be sent.", nameof(content));

        var message = Encoding.ASCII.GetBytes(
            string.Join(Separator, command, timestamp.ToString(CultureInfo.InvariantCulture), content));
        if (message.Length > LongestMessage)
            throw new ArgumentException($"{message.Length} bytes are too many: at most {LongestMessage} can be sent.", nameof(content));

        await _stream.WriteAsync(message);
        var answer = new byte[LongestMessage];
        var length = await _stream.ReadAsync(answer);
        if (length == 0) throw new IOException("The server has closed the connection.");
        return Encoding.UTF8.GetString(answer, 0, length).Replace(Nothing, "");
    }

    public void Dispose() => _tcpClient.Dispose();
}
