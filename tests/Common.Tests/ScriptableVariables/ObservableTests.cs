/*
 * Checks that an observable variable and an observable list announce their changes, by collecting
 * what the handlers hear and comparing the whole sequence at the end.
 */
using Brimvale.ScriptableVariables;

namespace Brimvale.Common.Tests.ScriptableVariables;

public sealed class ObservableTests
{
    [Fact]
    public void AVariableAnnouncesOnlyRealChanges()
    {
        var variable = new ObservableVariable<string?>();
        List<string?> heard = [];
        variable.OnValueChanged += () => heard.Add(variable.Value);

        // A new variable already holds null, so the first null and the repeated "a" stay silent:
        // four assignments, two announcements.
        foreach (var value in new[] { null, "a", "a", null }) variable.Value = value;

        Assert.Equal(["a", null], heard);
    }

    [Fact]
    public void AListAnnouncesWhatLeavesAndEntersWithItsIndex()
    {
        var list = new ObservableList<char>("aba");
        List<string> heard = [];
        list.OnAnyAdded += change => heard.Add($"+{change.Index}{change.Value}");
        list.OnAnyRemoved += change => heard.Add($"-{change.Index}{change.Value}");
        list.OnCleared += () => heard.Add("cleared");

        list.RemoveAt(2);
        list.Remove('x');
        // A replacement is heard as a removal followed by an addition, both at index 1.
        list[1] = 'c';
        list.Insert(0, 'd');
        list.Clear();

        Assert.Equal(["-2a", "-1b", "+1c", "+0d", "-2c", "-1a", "-0d", "cleared"], heard);
    }
}
