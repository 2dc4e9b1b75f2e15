namespace Brimvale.Common.Popups;

/// <summary>The form on which players give their opinion.</summary>
public interface IFormPopupService
{
    /// <summary>Whether the form is open today.</summary>
    bool AccurateDatesForForm();

    void OpenFormPopup();
}
