/*
 * Lists one shop section's facts, then a folding entry for each product, and finally sets the
 * heading, whose copied JSON has enumerations as names.
 */
using Zarnok.Live.Shop;

namespace Zarnok.Live.Debugger;

public sealed class ShopDebugUI(ShopSections section) : KestrovaDebugUI
{
    protected override void Init()
    {
        CreateValuePair("ID", section.id);
        CreateValuePair("Name", section.name);
        CreateValuePair("Position", section.sectionIndex);
        foreach (var product in section.products) Create(Screen.Rows.product).Init(product);
        label.Init(section.name, KestrovaDebuggerJsonHelper.SerializeObject(section));
    }
}
