/*
 * Writes the game's time and the server's into two texts about once a second. UpdateDisplay can
 * also be called from outside for a refresh at once, which leaves the regular pace as it was.
 */
using System.Globalization;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>The game's clock and the server's, with the developer's offset in them.</summary>
public sealed class UIDevDateTimeDisplay : Component
{
    Text TimeText;
    Text ServerTimeText;

    IDateTimeService _time;
    double _nextUpdateTime;

    void Construct(IDateTimeService time) => _time = time;

    public void UpdateDisplay()
    {
        TimeText.Value = Format(_time.Now);
        ServerTimeText.Value = _time.ServerTimeAvailable ? Format(_time.ServerNow) : "Not available";
    }

    protected override void OnLateUpdate()
    {
        if (Clock.RealTime < _nextUpdateTime) return;
        // Counted from now and not from the time that was due, so a long pause is followed by one
        // update, not several.
        _nextUpdateTime = Clock.RealTime + 1;
        UpdateDisplay();
    }

    static string Format(DateTime time) => time.ToString("dddd<br>yyyy-MM-dd<br>HH:mm:ss", CultureInfo.InvariantCulture);
}
