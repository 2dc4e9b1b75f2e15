using Brimvale.Common.Localization;

namespace Brimvale.Common.Popups;

/// <summary>The texts of a popup that invites the player to fill in a form.</summary>
public interface IFormPreconfigured
{
    int ID { get; }
    StringWithTranslation TextTitlePopupConfig { get; }
    StringWithTranslation TextBodyPopupConfig { get; }
    StringWithTranslation TextButtonPopupConfig { get; }
}
