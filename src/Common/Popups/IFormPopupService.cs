namespace Brimvale.Common.Popups;

/// <summary>The form on which players give their opinion, while the game's configuration has a campaign for it.</summary>
public interface IFormPopupService
{
    /// <summary>Whether the form is open today.</summary>
    bool AccurateDatesForForm();

    /// <summary>Also notes that the player has been invited.</summary>
    void OpenFormPopup();

    /// <summary>True also where there is no campaign.</summary>
    bool GetIsFormAlreadyShown();

    /// <summary>Whether a chapter has been won since the saves were loaded.</summary>
    bool GetWinBool();

    void SetWinBool(bool hasWon);
}
