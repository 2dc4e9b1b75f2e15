/*
 * Paints one pet into a tile that can be given another pet later. Display stores the pet together
 * with the click handler, so a click hands back the pet shown last. The wiggle needs no new
 * Display: every frame reads the slot selection and the pet's own state.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>A pet's tile in the list, which shows it again at every change. It wiggles while the pet could take a waiting nest.</summary>
public sealed class UIPetListItemDisplay : Component
{
    SceneObject _notOwnedState;
    SceneObject _ownedState;
    SceneObject _equippedState;
    Image _iconImage;
    Image _shapeImage;
    Image _rarityBackground;
    Text _levelText;
    StringWithTranslation _levelString = "pets.level";
    float _equippingShakeAngle = 2;
    float _equippingShakeDuration = 0.2f;
    UIPetListItemNotification _petNotification;
    IPetsService _pets;
    IPetNotificationsService _notifications;
    Action<IPetServiceItem>? _onClick;

    /// <summary>
    /// Null until the first Display; OnUpdate allows for that, while a click counts on a pet being
    /// there.
    /// </summary>
    public IPetServiceItem? PetItem { get; private set; }

    void Construct(IPetsService pets, IPetNotificationsService notifications) => (_pets, _notifications) = (pets, notifications);

    public void Display(IPetServiceItem petItem, Action<IPetServiceItem> onClick)
    {
        (PetItem, _onClick) = (petItem, onClick);
        var isOwned = petItem.State == EPetState.Owned;
        _ownedState.SetActive(isOwned);
        _notOwnedState.SetActive(!isOwned);
        _equippedState.SetActive(petItem.IsEquipped);
        _iconImage.Sprite = _shapeImage.Sprite = petItem.PetDefinition.GetIcon();
        _rarityBackground.Sprite = petItem.Rarity.TileBackground;
        _rarityBackground.Color = Color.White.WithAlpha(isOwned ? 1 : 0.55f);
        _levelText.SetKey(_levelString.Key, petItem.Level);
        _petNotification.ShowPet(petItem, _notifications);
    }

    /// <summary>
    /// One swing lasts _equippingShakeDuration. With 0.2 seconds and an angle of 2, the tile stands
    /// at 2 after 0.05 seconds, at -2 after 0.15 and upright again at 0.2. The remainder is taken
    /// before the cast to float, which keeps the swing smooth when the clock has run long. The 0
    /// sets the tile upright once the wiggle ends.
    /// </summary>
    protected override void OnUpdate() => Transform.LocalRotation = _pets.SelectedSlotForEquip != null && PetItem is { CanBeEquipped: true }
        ? _equippingShakeAngle * MathF.Sin((float)(Clock.RealTime / _equippingShakeDuration % 1) * MathF.Tau)
        : 0;

    void BUTTON_OnClick() => _onClick?.Invoke(PetItem!);
}
