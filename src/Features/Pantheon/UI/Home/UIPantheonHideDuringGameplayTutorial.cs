using Brimvale.Common.Tutorial;

namespace Brimvale.UI.Pantheon;

/// <summary>Leaves out what a player has no use for before their first match is over.</summary>
public sealed class UIPantheonHideDuringGameplayTutorial : Component
{
    List<SceneObject> _toHide = [];
    ITutorialService _tutorial;

    void Construct(ITutorialService tutorial) => _tutorial = tutorial;

    protected override void OnCreated()
    {
        if (_tutorial.GetPantheonGameplayCompleted()) return;
        foreach (var unneeded in _toHide) unneeded.SetActive(false);
    }
}
