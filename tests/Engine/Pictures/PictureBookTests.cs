using Oravine.Engine;

namespace Oravine.EngineTests;

public class PictureBookTests
{
    private readonly PictureBook book = new(Assets.Find());

    [Fact]
    public void Lines_of_icons_are_equally_fine_at_every_size()
    {
        // A bar chart's foot: one line straight across.
        float Thickness(int units)
        {
            var picture = book.Get("icon_outpost", units * 10, units * 10, 10)!;
            var x = picture.Width * 21 / 100;
            return Enumerable.Range(picture.Height / 2, picture.Height / 2)
                .Sum(y => picture.Pixels[(y * picture.Width + x) * 4 + 3]) / 2550f;
        }

        Assert.Equal(1.25, Thickness(24), 0.15);
        Assert.Equal(1.25, Thickness(48), 0.15);
        Assert.True(Thickness(12) < 0.9);
    }

    [Fact]
    public void A_large_picture_comes_later_and_is_replaced_by_its_old_size_meanwhile()
    {
        const string name = "FactionCharacter_0_cropped";
        Assert.Null(book.Get(name, 40, 40, 1));
        Assert.True(SpinWait.SpinUntil(() => !book.IsBusy, TimeSpan.FromMinutes(2)));
        var small = book.Get(name, 40, 40, 1);
        Assert.Equal(40, small?.Width);

        Assert.Same(small, book.Get(name, 80, 80, 1));
        Assert.True(SpinWait.SpinUntil(() => !book.IsBusy, TimeSpan.FromMinutes(2)));
        Assert.Equal(80, book.Get(name, 80, 80, 1)?.Width);
    }

    [Fact]
    public void What_was_not_asked_for_lately_makes_room()
    {
        var drawn = 0;
        Picture Draw(string key) => book.Drawn(key, 10, 10, _ => drawn++);
        (book.Room, book.Lately) = (1000, TimeSpan.FromHours(1));

        Draw("a");
        Draw("b");
        Draw("c");
        Draw("a");
        Assert.Equal(3, drawn);

        book.Lately = TimeSpan.Zero;
        Draw("d");
        Draw("d");
        Draw("a");
        Assert.Equal(4, drawn);
        Draw("b");
        Assert.Equal(5, drawn);
    }

    [Fact]
    public void A_picture_that_is_missing_or_broken_is_none()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            folder.CreateSubdirectory("icons");
            File.WriteAllText(Path.Combine(folder.FullName, "icons", "Broken.svg"), "<svg width=\"24\" hei");
            File.WriteAllText(Path.Combine(folder.FullName, "icons", "Torn.png"), "no pixels");
            var other = new PictureBook(new Assets(folder.FullName));

            Assert.Null(other.Get("Broken", 10, 10, 1));
            Assert.Null(other.Get("Torn", 10, 10, 1));
            Assert.Null(other.Get("Missing", 10, 10, 1));
            Assert.Null(other.SizeOf("Broken"));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
