/*
 * Switches a badge on or off by HasNews, when enabled and after each item that is unlocked or
 * seen. A subclass can override HasNews to apply another rule. Construct must run before the
 * component is enabled.
 */
using Brimvale.Common.Customization;

namespace Brimvale.UI.Customization;

/// <summary>Shows a badge while a cosmetic is new. It belongs on a button that leads to the wardrobe.</summary>
public class UICustomizationNotification : Component
{
    protected ICustomizationService _customizationService;

    SceneObject notification;

    protected virtual bool HasNews => _customizationService.HasNewItems();

    void Construct(ICustomizationService customizationService) => _customizationService = customizationService;

    public void UpdateNotification() => notification.SetActive(HasNews);

    protected override void OnEnabled()
    {
        _customizationService.OnItemUnlocked += OnCustomizationItemChanged;
        _customizationService.OnItemSeen += OnCustomizationItemChanged;
        // Changes made while the component was disabled reached no handler here, so the badge is
        // worked out afresh.
        UpdateNotification();
    }

    protected override void OnDisabled()
    {
        _customizationService.OnItemUnlocked -= OnCustomizationItemChanged;
        _customizationService.OnItemSeen -= OnCustomizationItemChanged;
    }

    void OnCustomizationItemChanged(ICustomizationItem item) => UpdateNotification();
}
