using System.Net;
using System.Net.Sockets;

namespace FakeBackend;

/// <summary>Answers any number of clients from one storage.</summary>
public sealed class Server : IDisposable
{
    readonly CancellationTokenSource _cts = new();
    readonly List<ClientHandler> _clients = [];
    readonly Storage _storage = new();
    TcpListener? _server;

    /// <summary>Where it listens, as soon as <see cref="Run"/> has returned.</summary>
    public IPEndPoint EndPoint => (IPEndPoint)_server!.LocalEndpoint;

    /// <summary>Ends after <see cref="Stop"/>.</summary>
    /// <param name="host">An address of this machine.</param>
    /// <param name="port">0 for any that is free.</param>
    public Task Run(string host, int port)
    {
        _server = new TcpListener(IPAddress.Parse(host), port);
        _server.Start();
        return AcceptClients(_server);
    }

    public void Stop() => _cts.Cancel();

    public void Dispose()
    {
        Stop();
        _server?.Dispose();
        _cts.Dispose();
    }

    async Task AcceptClients(TcpListener server)
    {
        try
        {
            while (true) Serve(new ClientHandler(await server.AcceptTcpClientAsync(_cts.Token), _storage));
        }
        catch (OperationCanceledException)
        {
            // That is how it ends.
        }
        finally
        {
            server.Stop();
        }
    }

    async void Serve(ClientHandler client)
    {
        lock (_clients) _clients.Add(client);
        try
        {
            await client.Run(_cts.Token);
        }
        catch (Exception failure) when (failure is IOException or OperationCanceledException)
        {
            Console.WriteLine($"A connection ended: {failure.Message}");
        }
        finally
        {
            lock (_clients) _clients.Remove(client);
        }
    }
}
