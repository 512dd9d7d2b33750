namespace Quarv.Stages;

/// Where the features of the ocean city find their places.
sealed class Places : PlanStage
{
    protected override void Draw()
    {
        Sheet("loops", sheet =>
        {
            int[] colours = [0xC0392B, 0x2E6BD8, 0x2F9A4A, 0xE08A1E];
            foreach (var (loop, colour) in City.Plan.Loops.Zip(colours))
            {
                var course = City.Courses.Through(loop.Via)!;
                sheet.Line(course.Line, colour, 2);
                foreach (var place in course.Every(120)) sheet.Arrow(place, colour, 7);
                sheet.Explain(colour, $"{loop.Name}, {course.Length:0} m");
            }
        });
    }
}
