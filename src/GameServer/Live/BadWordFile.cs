namespace Brimvale.GameServer;

/// <summary>The game's own list of words that nobody may show to others.</summary>
sealed class BadWordFile(GameServerSettings settings)
{
    readonly string _file = Path.Combine(settings.ContentFolder ?? "", "texts/bad-words.txt");

    public BadWordList Read() => new(File.Exists(_file) ? File.ReadAllText(_file) : "");
}
