/*
 * Builds a template from XML text with the real container and instantiator, and checks by pixels
 * that a camera's picture reaches the panel that shows it. The world comes first and the container
 * is made for it; the using declarations then dispose of them in reverse order.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Screens.Tests.Drawing;

public sealed class TemplateDrawingTests
{
    const string Sample = """
        <Object>
          <PictureCamera id="preview" viewHeight="3" background="#0000FF">
            <SpriteRenderer sprite="board-multiplier:gold" size="2.4 0.6" position="0 -1" />
            <LineRenderer width="0.2" color="#FF0000"> <points> <Item>-1 1</Item> <Item>1 1</Item> </points> </LineRenderer>
            <SpriteRenderer drawing="board-ball" layer="effects" />
          </PictureCamera>
          <Object>
            <Canvas />
            <SceneryView drawing="01-mill-road" zoom="2.3" middle="1010" feetLine="1620" />
            <Box place="300,400 500x600" clips="true" clipRadius="28">
              <SceneryView drawing="12-drowned-marsh" zoom="0.92" feetLine="560" />
            </Box>
            <CameraView camera="#preview" place="800,400 400" radius="60" />
          </Object>
        </Object>
        """;

    [Fact]
    public void SceneriesAndObjectsOfTheWorldAppearInsidePanels()
    {
        using var world = new World();
        // The template is stored under its path and fetched below by its bare name, "sample".
        var catalog = ContentCatalog.Empty.With("templates/sample.xml", Sample);
        using var container = ProgramContainer.Create(world, catalog);
        container.Start();
        container.Resolve<IInstantiator>().Instantiate(catalog.Template("sample"));

        var picture = world.Snap("views");

        picture.Shows("#0000FF", 320, 200);
        // The view shows 3 world units on 400 interface units, which are 200 pixels in this
        // half-size picture, or about 67 a unit. The red line at y 1 is therefore found 67 above
        // the view's centre at 400, 200. The other probe lies 80 pixels left of the centre, on the
        // blue background.
        picture.Shows("#FF0000", 400, 133);
    }
}
