namespace Brimvale.Engine.Interface;

/// <summary>Gives the interface its words in the player's language.</summary>
public interface ITextSource
{
    /// <summary>Raised when the language has changed and every text must be looked up again.</summary>
    event Action? Changed;

    string Lookup(string key);
}
