using Quarv.Engine;

namespace Quarv.Content;

static class DataCatalogue
{
    public static void Fill()
    {
        DrivingData.Fill();
        SharedData.Fill();
        Surroundings.Fill();
        Badges.Fill();
        LongMissions.Fill();
        DailyQuests.Fill();
        QuizQuestions.Fill();
        Assets.Add(QuestionListss.Asset, Questions.All);
    }
}
