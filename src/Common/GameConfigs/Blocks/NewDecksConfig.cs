namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Switches to the new decks and their card choice.</summary>
public sealed class NewDecksConfig
{
    public bool IsEnabled;
}
