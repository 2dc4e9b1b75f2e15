using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Widgets;

/// <summary>Makes the button on its object close a panel.</summary>
public sealed class UIPopupCloseButton : Component
{
    /// <summary>The panel around the button unless set.</summary>
    public AUIPanel? TargetPanel;

    public void BUTTON_Click() => (TargetPanel ?? GetComponentInParent<AUIPanel>())!.Close();

    protected override void OnCreated() => GetComponent<Button>()!.Click += BUTTON_Click;
}
