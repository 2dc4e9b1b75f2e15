/*
 * Holds how long a break lasts and which pictures take turns in it, and OnLoaded refuses a
 * definition without pictures.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Desktop.Outside;

public sealed class BreakConfig : Definition
{
    public sealed class Picture
    {
        public string Drawing = "";
        public StringWithTranslation Caption = StringWithTranslation.Empty;
    }

    /// <summary>In real time.</summary>
    public float Seconds = 3;

    /// <summary>Shown by turns.</summary>
    public List<Picture> Pictures = [];

    protected override void OnLoaded()
    {
        // Breaks.Show takes the stored turn modulo this count, so an empty list would make it
        // divide by zero.
        if (Pictures.Count == 0) throw new InvalidOperationException("a break needs at least one picture");
    }
}
