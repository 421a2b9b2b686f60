using Oravine.Engine;
using SkiaSharp;

namespace Oravine.Game;

/// <summary>Shows the chosen collection. A tap opens the list of all below it.</summary>
internal sealed class CollectionChooser(ProductsPanel products) : Component
{
    private const float Margin = 10, ArrowWidth = 10, ArrowHeight = 6, RowHeight = 28, LongestList = 240;

    private static readonly Lettering Caption = new("Montserrat-Light", 13);

    private static readonly Drawing Arrow = new("Chooser_Arrow", (canvas, size) =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = 1.25f, StrokeCap = SKStrokeCap.Round, Color = Glass.Colour(LMColors.LMColorBlueGlow),
        };
        canvas.DrawLine(1, 1, size.X / 2, size.Y - 1, paint);
        canvas.DrawLine(size.X / 2, size.Y - 1, size.X - 1, 1, paint);
    });

    /// <summary>Nothing of the page shines through.</summary>
    private static readonly Tint Ground = Tint.Hex(0x060D17);

    private Node? list;

    public bool IsOpen => list is { IsAlive: true };

    public void Close() => list?.Destroy();

    protected override void OnCreated()
    {
        var button = Prefabs.LMButton(Node, ButtonLook.Clear);
        UIKit.SetToRect(0, 0, Frame.Width, Frame.Height, button.Node);
        button.Label!.Node.IsOn = false;
        button.Clicked += Open;
        ShopLook.AddText("", Caption, Tint.White, new(Margin, 0, Frame.Width - 3 * Margin - ArrowWidth, Frame.Height), Align.MiddleLeft, Node)
            .Following(() => products.Chosen?.Title ?? "");
        UIKit.AddDrawing(Arrow, Frame.Width - Margin - ArrowWidth, (Frame.Height - ArrowHeight) / 2, ArrowWidth, ArrowHeight, Node);
        Node.EachMoment(() => button.SetEnabled(products.Collections.Count > 0));
    }

    protected override void OnDestroyed() => Close();

    /// <summary>Over all of the screen, so that a tap beside it closes it.</summary>
    private void Open()
    {
        var screen = Node.Parent!;
        list = screen.AddChild("Collections");
        list.Frame.FillParent();
        list.Add<Image>().Colour = Tint.Clear;
        list.Add<TRButton>().Clicked += Close;

        var height = Math.Min(products.Collections.Count * (RowHeight + TableView.Gap) - TableView.Gap, LongestList);
        var place = new Area(Node.Left(), -Node.Bottom() + TableView.Gap, Frame.Width, height);
        var ground = UIKit.AddImage(place.X, place.Y, place.Width, place.Height, list);
        (ground.KeepsAspect, ground.Colour) = (false, Ground);
        RowsTable.Add(place, list, () => [[.. products.Collections.Select(Row)]]);
    }

    private ListRow Row(ShopCollection collection) => new(collection.Title)
    {
        Key = collection.ID,
        Length = RowHeight,
        IsOnPlanet = true,
        IsChosen = () => collection == products.Chosen,
        Tapped = () =>
        {
            Close();
            products.FetchProducts(collection);
        },
    };
}
