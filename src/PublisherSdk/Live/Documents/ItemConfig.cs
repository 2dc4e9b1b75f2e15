/*
 * Describes a catalogue item whose properties are set once, by the constructor; the image's name
 * becomes Sprite.
 */
namespace Zarnok.Live.Offers;

public enum ItemType { CURRENCY, ITEM, PRODUCT }

/// <summary>An item as the publisher's catalogue describes it.</summary>
public sealed class ItemConfig(string id, string name, string description, string offerImage, ItemType type)
{
    public string Id { get; } = id;
    public string Name { get; } = name;
    public string Description { get; } = description;
    public string Sprite { get; } = offerImage;
    public ItemType Type { get; } = type;
}
