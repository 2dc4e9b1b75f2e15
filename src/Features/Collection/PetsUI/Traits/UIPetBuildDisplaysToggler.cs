/*
 * Shows one of two containers, the traits in force or the new roll, and keeps the tabs in step
 * with them. UpdatePetBuildItem ties it to a build's events; those events and the tab buttons all
 * end in Show, which sets both sides together.
 */
using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>Switches between the traits in force and the new roll, whose tab is there only while it waits.</summary>
public sealed class UIPetBuildDisplaysToggler : Component
{
    UIPetDetailsTabShortcut _currentBuildTab;
    UIPetDetailsTabShortcut _newBuildTab;
    SceneObject _currentBuildContainer;
    SceneObject _newBuildContainer;
    IPetBuildServiceItem? _petBuildServiceItem;

    public bool ShowsNewBuild => _newBuildContainer.ActiveSelf;

    public void UpdatePetBuildItem(IPetBuildServiceItem build)
    {
        // Drops the handlers from the build shown before, so that repeated updates don't stack
        // them; on the first call there is no build and nothing happens.
        OnDisabled();
        _petBuildServiceItem = build;
        build.OnNewBuildGenerated += ShowNewBuild;
        build.OnNewBuildApplied += OnApplied;
        Show(isNew: false);
    }

    public void ShowNewBuild() => Show(isNew: true);

    protected override void OnDisabled()
    {
        _petBuildServiceItem?.OnNewBuildGenerated -= ShowNewBuild;
        _petBuildServiceItem?.OnNewBuildApplied -= OnApplied;
    }

    void OnApplied()
    {
        Show(isNew: false);
        _currentBuildContainer.JPunch(new Vector2(0.04f));
    }

    void Show(bool isNew)
    {
        // The tab of a waiting roll stays in view beside the current traits. With isNew true the
        // build isn't asked.
        _newBuildTab.Object.SetActive(isNew || _petBuildServiceItem!.ExistsNewBuildGenerated);
        _currentBuildTab.SetActive(!isNew);
        _newBuildTab.SetActive(isNew);
        _currentBuildContainer.SetActive(!isNew);
        _newBuildContainer.SetActive(isNew);
    }

    void BUTTON_OnCurrentButtonClicked() => Show(isNew: false);

    void BUTTON_OnNewButtonClicked() => ShowNewBuild();
}
