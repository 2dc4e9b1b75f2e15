/*
 * Starts from the command line and does one of two things: it sends a gift and ends, or it runs
 * the server until a signal stops it. Main gathers arguments and environment variables into
 * ServerOptions, which SendGift or Run turns into settings. Run finds the content folders and the
 * key, starts the host, waits for SIGINT or SIGTERM and disposes of the host on its way out.
 * Failures that the two don't handle themselves end in Main, which turns them into a message and
 * an exit code.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Brimvale.GameServer;

/// <summary>Runs the server alone until Ctrl+C.</summary>
static class Program
{
    const string Usage = """
        Settings, as arguments or as variables such as BRIMVALE_SERVER_ADDRESS and BRIMVALE_SERVER_CERTIFICATE_KEY (docs/server.md):
          --address 127.0.0.1:7350   where to listen
          --data <folder>            where accounts and saves are kept
          --database <text>          a connection string of PostgreSQL, such as "Host=db;Database=brimvale;Username=brimvale;Password=...",
                                     to keep them there; best as BRIMVALE_SERVER_DATABASE, since arguments can be seen by others
          --key <text>               what games must present; without it, one is made and kept in the folder's server.key
          --content <folder>         the documents to hand out, the guilds' tables and the words that no name may have; without it, the
                                     nearest content at or above the program
          --live <folder>            the documents alone; without it, live in the content. What they lack is the game's own
          --certificate <file>       TLS with this certificate and those above it, in PEM; without it, calls travel in the clear
          --certificate-key <file>   its key, if that is another file
          --proxy <address,...>      proxies that are believed when they name a caller's address; one on this machine always is
          --sign-ins 100             how often an address may try to sign in within a minute
          --accounts 50              how many new players an address may bring in a day
          --debug-calls              opens simulations and the testers' calls; never on a server that players use

        To send a gift, also while the server runs (docs/mail.md lists the items):
          gift --data <folder> (or --database <text>) --to <player number | all> --message <text> --items "1=50,12=3" [--id <name>]
        """;

    const string DebugCalls = "debug-calls";

    /// <summary>The exit code that tells a service manager not to try again.</summary>
    const int WrongSettings = 2;

    static async Task<int> Main(string[] args)
    {
        // Set before anything is parsed or printed, for this thread and as the default of others,
        // so that numbers and times don't follow the machine's language.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        // Looked for before the options are read, so it also works beside wrong settings or after
        // the word gift.
        if (args.Contains("--help"))
        {
            Console.WriteLine(Usage);
            return 0;
        }
        try
        {
            var variables = Environment.GetEnvironmentVariables().Cast<DictionaryEntry>()
                .ToDictionary(variable => (string)variable.Key, variable => (string?)variable.Value ?? "");
            // The word gift counts only as the first argument, and is cut off before the rest is
            // read as options.
            return args is ["gift", .. var rest]
                ? SendGift(new ServerOptions(rest, variables, [], "to", "message", "items", "id"))
                : await Run(new ServerOptions(args, variables, [DebugCalls]));
        }
        catch (Exception error)
        {
            // The innermost exception names the cause, where an outer one may only say that
            // something failed.
            Console.Error.WriteLine($"The server could not run: {error.GetBaseException().Message} (--help lists the settings)");
            return error is OptionException ? WrongSettings : 1;
        }
    }

    /// <summary>
    /// A refusal is reported here as nothing sent; other failures go on to Main. Both give an exit
    /// code other than 0.
    /// </summary>
    static int SendGift(ServerOptions given)
    {
        try
        {
            // The folder or database must be the one that the server uses, or the gift goes into
            // another store.
            var settings = new GameServerSettings(DataFolder(given), "") { Database = given.Database, Log = Console.Error.WriteLine };
            Console.WriteLine(GiftCommand.Run(settings, given["to"], given["message"], given["items"], given["id"]));
            return 0;
        }
        catch (ApiResponseException refusal)
        {
            Console.Error.WriteLine($"Nothing was sent. {refusal.Message}");
            return 1;
        }
    }

    // A service has no home in which the other could be made.
    static string DataFolder(ServerOptions given) => Path.GetFullPath(given["data"] ?? Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        "BrimvaleServer"));

    static async Task<int> Run(ServerOptions given)
    {
        var folder = DataFolder(given);
        var (certificate, certificateKey) = given.Certificate();
        // A folder that is named goes first; otherwise the search starts at the program.
        var content = given.Folder("content", "texts/bad-words.txt") ?? NearestContent();
        // Live documents come from the named folder, else from the content's live folder, else
        // from the nearest one. The game's own folder is the nearest even if another is named,
        // since LiveDocument fills gaps from it.
        var settings = new GameServerSettings(folder, "")
        {
            Database = given.Database,
            Address = given.Address("127.0.0.1:7350"),
            LiveFolder = given.Folder("live", "live-*.json") ?? LiveIn(content) ?? LiveIn(NearestContent()),
            GameLiveFolder = LiveIn(NearestContent()),
            ContentFolder = content,
            Certificate = certificate,
            CertificateKey = certificateKey,
            Proxies = given.Proxies(),
            SignInsAMinute = given.Count("sign-ins", 100),
            AccountsADay = given.Count("accounts", 50),
            AllowsDebugCalls = given.Has(DebugCalls),
            Log = Console.Error.WriteLine,
        };
        // Not a reason to stop: the rest of the server can run, and a live document is then
        // refused as not found.
        if (settings.LiveFolder == null)
            Console.Error.WriteLine(
                "There is no content/live at or above the program, so no document is handed out; name one with --live.");
        // KeptKey runs only if no key was given, so a given one leaves the key file alone. A kept
        // key lies in the data folder even if the accounts are in a database.
        await using var host = GameServerHost.Start(settings with { ServerKey = given["key"] ?? KeptKey(folder) });
        // Waits without throwing, since a failed start would otherwise be reported a second time
        // by Main.
        await host.Started.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        // It has said why.
        if (!host.Started.IsCompletedSuccessfully) return 1;
        Console.WriteLine($"Listening on {host.Address}, data in {(settings.Database == null ? folder : "PostgreSQL")}");

        // Without this option, the signal's handler could itself go on with the rest of this
        // method, including the host's disposal, inside TrySetResult.
        var stop = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // The registrations last until the method returns; once disposed of, they no longer call
        // Stop.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        await stop.Task;
        return 0;

        void Stop(PosixSignalContext signal)
        {
            // Keeps the signal from ending the process at once, so that the method can return and
            // the host is disposed of.
            signal.Cancel = true;
            // A second signal finds the result already set, which SetResult would answer with an
            // exception.
            stop.TrySetResult();
        }
    }

    static string? LiveIn(string? content) =>
        content != null && Path.Combine(content, "live") is var live && Directory.Exists(live) ? live : null;

    /// <summary>
    /// Goes from the program's folder up to the root. A content folder without live in it is passed
    /// over, and the search goes on above it.
    /// </summary>
    static string? NearestContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (LiveIn(content) != null) return content;
        }
        return null;
    }

    static string KeptKey(string folder)
    {
        PrivateFolder.Create(folder);
        var file = Path.Combine(folder, "server.key");
        PrivateFolder.CreateFileIfMissing(file);
        // Only an empty file gets a new key. One kept from an earlier start stays, so games that
        // know it can still connect.
        if (new FileInfo(file).Length == 0) File.WriteAllText(file, GameServerSettings.NewKey() + "\n");
        Console.WriteLine($"Games need the key in {file} as BRIMVALE_SERVER_KEY.");
        // The file decides, not the key just made; trimming takes off the line break written after
        // it.
        return File.ReadAllText(file).Trim();
    }
}
