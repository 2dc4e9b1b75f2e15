/*
 * Checks how XML templates become objects: fields, references, includes, inheritance, inline
 * templates and the reports for mistakes. `ContentWorld.Make` instantiates a template, and the
 * probes then show what they were given and when. In markup `#id` refers to an object or
 * component, `$name` to a parameter, and a method name in an event attribute is looked up on an
 * enclosing component.
 */
using System.Numerics;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Tests.Templates;

public sealed class TemplateTests
{
    /// <summary>
    /// `Parameters` gives the defaults for `$title` and `$onClose`. Children written inside an
    /// include of this frame go into `body`, which is marked as the slot.
    /// </summary>
    const string Frame = """
        <Object>
          <Parameters title="untitled" onClose="" />
          <ProbeKnob id="title" label="$title" weight="1" />
          <ProbeKnob id="close" click="$onClose" />
          <Object id="ornament" />
          <Object id="body" slot="true" />
        </Object>
        """;

    [Fact]
    public void FieldsReferencesAndServicesAreThereBeforeTheFirstHook()
    {
        // The panel refers to `knob`, `a` and `b` before they appear in the file, so references
        // can be settled only once the whole tree exists.
        using var test = new ContentWorld(("data/wolf.json", """{ "type": "ProbeBeast" }"""), ("templates/panel.xml", """
            <Object position="3 4">
              <ProbePanel _mood="very-angry" knob="#knob" spots="#a #b" beast="wolf">
                <Loot><ProbeCoins amount="5" /><Item type="ProbeCoins" amount="6" /></Loot>
                <Offsets Calm="1 2"><Item key="VeryAngry" value="3" /></Offsets>
              </ProbePanel>
              <Object id="a" active="false" />
              <Object id="b" scale="2"><ProbeKnob id="knob" label="hello" /></Object>
            </Object>
            """));

        var panel = test.Make("panel").GetComponent<ProbePanel>()!;

        // The hook has already seen the mood, the label of the knob and the injected list, so all
        // three were set before it ran.
        Assert.Equal(["created VeryAngry hello"], test.Calls);
        Assert.Equal(new Vector2(3, 4), panel.Transform.Position);
        Assert.Equal([("a", false), ("b", true)], panel.Spots.Select(spot => (spot.Object.Name, spot.Object.ActiveSelf)));
        Assert.Equal([5, 6], panel.Loot.Cast<ProbeCoins>().Select(coins => coins.Amount));
        // `1 2` gives both parts of the vector, while a single `3` is used for both.
        Assert.Equal([new Vector2(1, 2), new Vector2(3)], panel.Offsets.Values);
        Assert.Equal("wolf", panel.Beast!.Id);
        // A second instance gets its own loot; sharing it would let one panel change another.
        Assert.NotSame(panel.Loot[0], test.Make("panel").GetComponent<ProbePanel>()!.Loot[0]);
    }

    [Fact]
    public void AnIncludedTemplateTakesParametersChangesAndChildren()
    {
        // Two knobs carry the id `title`. `#frame/title` means the one within the frame, which
        // `Change` also alters, while the knob labelled `mine` is a new child and lands in the
        // slot.
        using var test = new ContentWorld(("templates/probe-frame.xml", Frame), ("templates/panel.xml", """
            <ProbePanel knob="#frame/title">
              <ProbeFrame id="frame" title="shop" onClose="BUTTON_Go">
                <Change id="title" weight="2" />
                <Remove id="ornament" />
                <ProbeKnob id="title" label="mine" />
              </ProbeFrame>
            </ProbePanel>
            """));

        var root = test.Make("panel");
        root.FindChild("close")!.GetComponent<ProbeKnob>()!.Use();

        // The label is `shop`, not the default `untitled`, and the click went through `$onClose`
        // to `BUTTON_Go` on the panel that encloses the frame.
        Assert.Equal(["created Calm shop", "go"], test.Calls);
        Assert.Equal(2, root.GetComponent<ProbePanel>()!.Knob!.Weight);
        Assert.Null(root.FindChild("ornament"));
        Assert.Equal("mine", root.FindChild("body")!.GetComponentInChildren<ProbeKnob>()!.Label);
    }

    /// <summary>
    /// The base sets speed 1. The first case inherits it, and the others replace it, once on a
    /// `ProbePanel` root and once on a component inside an `Object` root.
    /// </summary>
    [Theory]
    [InlineData("""<ProbePanel basedOn="base" knob="#knob" />""", 1)]
    [InlineData("""<ProbePanel basedOn="base" knob="#knob" speed="2" />""", 2)]
    [InlineData("""<Object basedOn="base"><ProbePanel knob="#knob" speed="3" /></Object>""", 3)]
    public void ADerivedTemplateInheritsIdsAndFieldsAndNamesTheAbstractComponent(string derived, float speed)
    {
        using var test = new ContentWorld(
            ("templates/base.xml", """<ProbeBase abstract="true" speed="1"><ProbeKnob id="knob" label="old" /></ProbeBase>"""),
            ("templates/derived.xml", derived));

        // Exactly one component is expected: the panel takes the place of the abstract `ProbeBase`
        // and is not added next to it.
        var panel = Assert.IsType<ProbePanel>(Assert.Single(test.Make("derived").Components));

        Assert.Equal((speed, "old"), (panel.Speed, panel.Knob!.Label));
    }

    [Fact]
    public void ARowOfAnInlineTemplateCallsItsPanelAndAFailedTaskIsLogged()
    {
        using var test = new ContentWorld(("templates/panel.xml", """
            <ProbePanel row="#row">
              <Template id="row"><ProbeKnob click="BUTTON_Go" turn="KNOB_Turn" /></Template>
            </ProbePanel>
            """));
        var panel = test.Make("panel").GetComponent<ProbePanel>()!;
        // An inline template is only a pattern held in `Row`; it adds no child until it is
        // instantiated.
        Assert.Empty(panel.Object.Children);

        // The row is created under the panel, where its handler names can find their methods.
        // `Use` raises both events and passes 7 to `KNOB_Turn`.
        test.Container.Resolve<IInstantiator>().Instantiate(panel.Row!, panel.Object).Use();
        // The step comes before the log is read, so that the failure of the task can be reported.
        test.World.Step();

        Assert.Contains("go", test.Calls);
        Assert.Contains("stuck at 7", Assert.Single(((MemoryLog)test.World.Log).Errors));
    }

    /// <summary>
    /// Most cases are a single wrong name, value or reference. `bad` is the tested template itself,
    /// so `row="bad"` finds a template without a knob and `basedOn="bad"` runs in a circle. `1,5`
    /// fails because numbers take a point.
    /// </summary>
    [Theory]
    [InlineData("<ProbeKnop />", "unknown element <ProbeKnop>; did you mean 'ProbeKnob'?")]
    [InlineData("""<ProbePanel _mod="Calm" />""", "no field '_mod'; did you mean '_mood'?")]
    [InlineData("""<ProbePanel _mood="Sad" />""", "'Sad' of '_mood' is none of Calm, VeryAngry")]
    [InlineData("""<ProbePanel speed="1,5" />""", "'1,5' of 'speed' is no Single")]
    [InlineData("""<ProbePanel knob="#nobody" />""", "there is no id 'nobody'")]
    [InlineData("""<ProbePanel knob="#root" />""", "'#root' has no ProbeKnob")]
    [InlineData("""<ProbePanel beast="unicorn" />""", "there is no ProbeBeast 'unicorn'")]
    [InlineData("""<ProbePanel row="missing" />""", "there is no template 'missing'")]
    [InlineData("""<ProbePanel row="bad" />""", "the template 'bad' has no ProbeKnob")]
    [InlineData("""<ProbeKnob click="BUTTON_Gone" />""", "no enclosing component has the method 'BUTTON_Gone'")]
    [InlineData("""<Object id="root" />""", "the id 'root' is used twice")]
    [InlineData("""<Object basedOn="bad" />""", "includes itself")]
    [InlineData("<ProbeBase />", "ProbeBase is abstract")]
    [InlineData("<Object><ProbeSign /></Object>", "ProbeSign lacks the field 'Lamp', a ProbeKnob")]
    [InlineData("""<Object><ProbeKnob id="k" /><ProbeSign lamp="#k" /></Object>""", "ProbeSign lacks the field 'Watts', a")]
    [InlineData("<Sign />", "ProbeSign lacks the field 'Lamp', a ProbeKnob")]
    [InlineData("<Object <", "cannot begin with")]
    public void AMistakeNamesItsFileLineAndWord(string line, string cause)
    {
        using var test = new ContentWorld(("templates/bad.xml", $"<Object id=\"root\">\n{line}\n</Object>"),
            ("templates/sign.xml", "<Object abstract=\"true\"><ProbeSign /></Object>"));

        // One mistake must give one problem, with no further reports that merely follow from it.
        var problem = Assert.Single(ContentValidator.FindProblems(test.Catalog, test.Container));

        Assert.StartsWith("content/templates/bad.xml(2): ", problem.Message);
        Assert.Contains(cause, problem.Cause);
    }
}
