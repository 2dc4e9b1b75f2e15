/*
 * Copies the recent log into one text, redrawn only when the log's version has changed.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Shows the end of the log.</summary>
public sealed class UIDebugConsole : Component
{
    const int MostCharacters = 68;

    Text _text;

    RecentLog _log;
    /// <summary>
    /// Versions count up from 0, so -1 makes the first update draw.
    /// </summary>
    int _shownVersion = -1;

    void Construct(RecentLog log) => _log = log;

    protected override void OnUpdate()
    {
        if (_shownVersion == _log.Version) return;
        // Noted before the lines are read: a message that comes between causes one more redraw and
        // is not missed.
        _shownVersion = _log.Version;
        _text.Value = string.Join('\n', _log.GetLines().Select(entry => Painted(entry.Level, entry.Line)));
    }

    static string Painted(ELogLevel level, string line)
    {
        var color = level switch { ELogLevel.Error => "#FFC2C2", ELogLevel.Warning => "#FFE27A", _ => "#DCE3F0" };
        // Cut before escaping, so the cut cannot split an escaped character.
        return $"<color={color}>{Text.Escape(line.Length > MostCharacters ? line[..MostCharacters] + "…" : line)}</color>";
    }
}
