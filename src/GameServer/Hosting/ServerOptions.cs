using System.Globalization;
using System.Net;
using Npgsql;

namespace Brimvale.GameServer;

/// <summary>
/// The operator's settings: arguments and, behind them, variables. Whatever can't be meant ends the start with one sentence, since a server
/// that overlooks a misspelt word runs without what it was to say.
/// </summary>
public sealed class ServerOptions
{
    const string VariablePrefix = "BRIMVALE_SERVER_";

    static readonly string[] Known =
        ["address", "data", "database", "key", "live", "content", "certificate", "certificate-key", "proxy", "sign-ins", "accounts"];

    readonly Dictionary<string, string> _values = [];
    readonly HashSet<string> _flags = [];

    /// <param name="flags">Arguments without a value; no variable sets them.</param>
    /// <param name="further">What else this command takes, as arguments only.</param>
    public ServerOptions(string[] arguments, IReadOnlyDictionary<string, string> variables, string[] flags, params string[] further)
    {
        foreach (var (variable, value) in variables)
        {
            if (!variable.StartsWith(VariablePrefix, StringComparison.OrdinalIgnoreCase)) continue;
            var name = variable[VariablePrefix.Length..].ToLowerInvariant().Replace('_', '-');
            if (!Known.Contains(name)) throw new OptionException($"There is no setting {variable}.");
            if (!string.IsNullOrWhiteSpace(value)) _values[name] = value;
        }
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out var word))
        {
            var (name, value) = word.Split('=', 2) is [var before, var after] ? (before, after) : (word, null);
            name = name.StartsWith("--", StringComparison.Ordinal) ? name[2..] : throw new OptionException($"'{word}' is no setting.");
            if (flags.Contains(name))
            {
                if (value != null) throw new OptionException($"--{name} takes no value.");
                _flags.Add(name);
                continue;
            }
            if (!Known.Contains(name) && !further.Contains(name)) throw new OptionException($"There is no setting --{name}.");
            if (value == null && (!words.TryDequeue(out value) || value.StartsWith("--", StringComparison.Ordinal))
                || string.IsNullOrWhiteSpace(value))
                throw new OptionException($"--{name} needs a value.");
            _values[name] = value;
        }
    }

    public string? this[string name] => _values.GetValueOrDefault(name);

    public bool Has(string flag) => _flags.Contains(flag);

    /// <param name="sign">A file by which the right folder is known, or a pattern for several.</param>
    public string? Folder(string name, string sign) => this[name] is not { } folder ? null
        : !Directory.Exists(folder) ? throw new OptionException($"--{name}: there is no folder {folder}.")
        : new DirectoryInfo(Path.Combine(folder, Path.GetDirectoryName(sign)!)) is { Exists: true } place
            && place.EnumerateFiles(Path.GetFileName(sign)).Any() ? Path.GetFullPath(folder)
        : throw new OptionException($"--{name}: there is no {sign} in {folder}.");

    /// <summary>Nothing of a wrong one is repeated, since it may be a piece of the password.</summary>
    public string? Database
    {
        get
        {
            try
            {
                if (this["database"] is not { } text || new NpgsqlConnectionStringBuilder(text).Host is { Length: > 0 })
                    return this["database"];
            }
            catch (Exception failure) when (failure is ArgumentException or KeyNotFoundException or FormatException)
            {
                // Refused below
            }
            throw new OptionException("--database must be a connection string such as Host=db;Database=brimvale;Username=brimvale.");
        }
    }

    public int Count(string name, int otherwise) => this[name] is not { } text ? otherwise
        : int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) && count > 0 ? count
        : throw new OptionException($"--{name} must be a whole number from 1, unlike {text}.");

    public IPEndPoint Address(string otherwise)
    {
        var text = this["address"] ?? otherwise;
        // Without a port it would be a new one at every start.
        return IPEndPoint.TryParse(text, out var address) && text.EndsWith($":{address.Port}", StringComparison.Ordinal) ? address
            : throw new OptionException($"--address must be an address and its port, such as [::]:7350, unlike {text}.");
    }

    public List<IPAddress> Proxies() =>
    [
        .. (this["proxy"] ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(text => IPAddress.TryParse(text, out var proxy) ? proxy
                : throw new OptionException($"--proxy takes addresses with commas between, unlike {text}.")),
    ];

    /// <summary>Both files have been read once, so that they are known to fit.</summary>
    public (string? Certificate, string? Key) Certificate()
    {
        var (file, keyFile) = (this["certificate"], this["certificate-key"]);
        if (file == null) return keyFile == null ? default : throw new OptionException("--certificate-key needs a --certificate.");
        try
        {
            new ServerCertificate(file, keyFile ?? file, _ => { }).Read();
            return (file, keyFile);
        }
        catch (Exception failure)
        {
            var files = keyFile == null ? file : $"{file} with {keyFile}";
            throw new OptionException($"--certificate {files} can't be used: {failure.Message}");
        }
    }
}

public sealed class OptionException(string message) : Exception(message);
