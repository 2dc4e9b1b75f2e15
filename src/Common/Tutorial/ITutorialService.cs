namespace Brimvale.Common.Tutorial;

/// <summary>Guides new players and remembers what they have been shown.</summary>
public interface ITutorialService
{
    /// <summary>How many daily packs must have been opened before live events unlock.</summary>
    int GetPackOpenedForEvents();
}
