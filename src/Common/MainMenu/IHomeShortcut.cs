namespace Brimvale.Common.MainMenu;

/// <summary>A feature's button at the edge of the home screen, which shows itself only while its feature is open.</summary>
public interface IHomeShortcut
{
    /// <summary>Called whenever the screen is shown, also on a button that is switched off.</summary>
    void OnAvailableChanged();
}
