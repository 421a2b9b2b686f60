namespace Oravine.Model;

/// <summary>The values that ship with the game. Hours, minutes and seconds are named in the key or beside it.</summary>
internal static class BuiltInResources
{
    public static ResourceGroup Ads() => new()
    {
        ["ad_lp_max"] = 3,
        ["ad_lp_min"] = 1,
        ["ad_time_interval"] = 90,
        ["ad_time_variance"] = 60,
        ["boost_percent"] = 200,
        ["chance_free_lp"] = 1,
        ["chance_ad_lp"] = 24,
        ["chance_boost_miningculture_credits"] = 20,
        ["chance_boost_mining_credits"] = 30,
        ["chance_boost_culture_credits"] = 30,
        ["chance_boost_birthrate"] = 10,
        ["repeatable_chance_free_lp"] = 0,
        ["repeatable_chance_ad_lp"] = 0,
        ["repeatable_chance_boost_miningculture_credits"] = 1,
        ["repeatable_chance_boost_mining_credits"] = 0,
        ["repeatable_chance_boost_culture_credits"] = 0,
        ["repeatable_chance_boost_birthrate"] = 0,
        ["boost_maximum_hours"] = 12,
        ["radio_button_enabled"] = false,
        ["max_lp_from_ads_daily"] = 100,
    };

    public static ResourceGroup Cinematics() => new()
    {
        ["opening_cinematic_enabled"] = false,
    };

    public static ResourceGroup CloudSave() => new()
    {
        ["cloud_save_enabled"] = true,
        ["cloud_sync_interval"] = 60,
        ["max_upload_size"] = 25,
    };

    public static ResourceGroup GamePlay() => new()
    {
        ["build_time"] = 1f,
        ["build_time_beginner"] = 0.25f,
        ["research_time"] = 1f,
        ["research_time_beginner"] = 0.25f,
        ["upgrade_time"] = 0.5f,
        ["windows_fast-forward_button"] = false,
    };

    public static ResourceGroup GameSetup() => new()
    {
        ["faction_first_game"] = 0,
        ["game_difficulty_default"] = 2,
        ["game_difficulty_first_game"] = 2,
    };

    public static ResourceGroup LumoraPoints() => new()
    {
        ["expert_time_interval"] = 900, // seconds that one point hurries
        ["normal_time_interval"] = 1200,
        ["habitability_bonus_flora"] = 10,
        ["habitability_bonus_fauna"] = 20,
    };

    public static ResourceGroup FastForward() => new()
    {
        ["fastforward_enabled"] = true,
        ["lp_per_hour"] = 5,
        ["max_hours"] = 24,
        ["max_hours_per_ad"] = 1,
        ["max_ff_ads_per_day"] = 5,
        ["ff_bulk_discount_step_size"] = 8,
        ["ff_bulk_discount_step_drop"] = 1,
    };

    public static ResourceGroup FrontPageSales() => new()
    {
        ["sku"] = "",
        ["sale_icon"] = "",
        ["popup_icon"] = "",
        ["start_date"] = "",
        ["end_date"] = "",
    };

    public static ResourceGroup Governors() => new()
    {
        ["activated_cooldown_minutes"] = 60,
        ["exclude_governors_from_packs"] = "",

        ["pack1_price_lp"] = 0,
        ["pack1_cards"] = 3,
        ["pack1_ratio_common"] = 985,
        ["pack1_ratio_rare"] = 10,
        ["pack1_ratio_epic"] = 5,
        ["pack1_ratio_legendary"] = 0,
        ["pack1_guaranteed_rare"] = 0,
        ["pack1_guaranteed_epic"] = 0,
        ["pack1_guaranteed_legendary"] = 0,
        ["pack1_enabled"] = true,
        ["pack1_daily_for_ad"] = 0,
        ["pack1_daily_for_free"] = 1,
        ["pack1_cooldown_minutes"] = 0,

        ["pack2_price_lp"] = 75,
        ["pack2_cards"] = 20,
        ["pack2_ratio_common"] = 94,
        ["pack2_ratio_rare"] = 5,
        ["pack2_ratio_epic"] = 1,
        ["pack2_ratio_legendary"] = 0,
        ["pack2_guaranteed_rare"] = 2,
        ["pack2_guaranteed_epic"] = 0,
        ["pack2_guaranteed_legendary"] = 0,
        ["pack2_enabled"] = true,

        ["pack3_price_lp"] = 650,
        ["pack3_cards"] = 200,
        ["pack3_ratio_common"] = 87,
        ["pack3_ratio_rare"] = 10,
        ["pack3_ratio_epic"] = 3,
        ["pack3_ratio_legendary"] = 0,
        ["pack3_guaranteed_rare"] = 5,
        ["pack3_guaranteed_epic"] = 2,
        ["pack3_guaranteed_legendary"] = 0,
        ["pack3_enabled"] = true,

        ["daily_governor_override"] = -1,
        ["daily_ratio_common"] = 90,
        ["daily_ratio_rare"] = 10,
        ["daily_ratio_epic"] = 0,
        ["daily_ratio_legendary"] = 0,
        ["daily_common_price"] = 5,
        ["daily_common_increase"] = 1,
        ["daily_rare_price"] = 30,
        ["daily_rare_increase"] = 5,
        ["daily_epic_price"] = 50,
        ["daily_epic_increase"] = 10,
        ["daily_legendary_price"] = 100,
        ["daily_legendary_increase"] = 50,
        ["daily_card_count"] = 1,
        ["daily_enabled"] = true,
    };

    public static ResourceGroup Graphics() => new()
    {
        ["blur_enabled"] = true,
    };

    public static ResourceGroup Solvane() => new()
    {
        ["solvane_enabled"] = true,
        ["thread_creation_cooldown"] = 30f,
    };

    public static ResourceGroup IAP() => new()
    {
        ["free_planets"] = "",
    };

    public static ResourceGroup LimitedTimeEvents() => new()
    {
        ["event_id"] = "christmas_2020",
        ["title"] = "Christmas Event",
        ["invitation_description"] =
            "Hello I am Duruv. I need your help to terraform Venus. The Sons of Hephasteaus are not making the job "
            + "easy for me. Do you think you can handle the challenge?",
        ["in_game_description"] =
            "There are some important goals we need to meet in order to complete this challenge. Check it out.",
        ["total_victory_description"] =
            "You have successfully terraformed Venus! The daughters of Gaia are extremely pleased with these results. "
            + "Thank you for furthering our cause.",
        ["purchase_planet_invitation_description"] = "Do you want to buy Venus for further play?",
        ["completed_description"] = "You've beat this event! Great job.",
        ["load_current_game_description"] = "You have a game in progress would you like to load it?",
        ["start_date"] = "2000_01_01_00_00_00+0",
        ["end_date"] = "2000_01_01_00_00_00+0",
        ["total_reward"] = "LP.500,credits.1000000",
        ["planet_name"] = "Mars",
        ["governor_host_id"] = -1,
        ["faction"] = 0,
        ["limited_time_events_enabled"] = false,
        ["is_fast_forward_allowed"] = true,
        ["are_satellites_allowed"] = true,
        ["start_temperature"] = 118000,
        ["start_pressure"] = 110,
        ["start_oxygen"] = 174011,
        ["start_sea_level"] = 100000,
        ["start_biomass"] = 0,
        ["start_elevation_range"] = 0,
        ["milestones"] =
            "Under Pressure/Can you increase the pressure to 150,000?"
            + "/Great job! You've increased the pressure to the correct levels!"
            + "/ChangePressure_150000/credits.50000, LP.100/ + "
            + "Heat It Up/The surface of mars is barren, can you increase the temperature to 150,000?"
            + "/Congratulations! The planet is warmer now./ChangeTemperature_150000/LP.50",
        ["game_difficulty"] = 2,
        ["is_biosphere"] = false,
        ["lte_localization"] = """
            "One" = "Uno";"Two" = "Dos";
            """,
        ["hephaestian_stats"] = "0,0,0,0,0",
        ["random_events"] = "",
        ["planet_size"] = 3,
        ["killswitch"] = "",
        ["spaceship_override"] = "-1",
    };

    public static ResourceGroup Mining() => new()
    {
        ["carbon_value"] = 4,
        ["iron_value"] = 8,
        ["silver_value"] = 33,
        ["palladium_value"] = 60,
        ["rhodium_value"] = 75,
    };

    public static ResourceGroup NewGame() => new()
    {
        ["starting_lumora_points"] = 20,
        ["starting_credits"] = 10000,
    };

    public static ResourceGroup Performance() => new()
    {
        ["language_caching"] = true,
        ["save_error_debug_messages"] = false,
    };

    public static ResourceGroup Research() => new()
    {
        ["extra_labs_duration"] = 86400, // seconds
        ["extra_lab_cost"] = 75,
        ["extra_labs"] = 1,
    };

    public static ResourceGroup Rewards() => new()
    {
        ["incoming_transmission_ship"] = "button_no_margin",
        ["transmission_ship_direction"] = "going_to",
    };

    public static ResourceGroup Lanternis() => new()
    {
        ["lanternis_enabled"] = false,
    };

    public static ResourceGroup Store() => new()
    {
        ["limited_time_event_pack_purchase_limit"] = 1,
        ["limited_time_event_pack_items"] = "Planets.Earth,LP.700,credits.2000000",
        ["starter_pack_purchase_limit"] = 1,
        ["starter_pack_window"] = 48, // hours after the first start
        ["starter_pack_items"] = "Planets.Pluto,LP.50,credits.5000000",
        ["conspiracy_pack_items"] = "mode.flatplanet,Planets.Earth,LP.60,credits.4000000",
        ["daily_reward_number_of_days"] = 7,
        ["daily_on_purchase_bonus"] = 50,
        ["daily_lp_amount"] = "5",
        ["merchandise_enabled"] = true,
        ["social_media_lp_reward"] = 10,
        ["fastforward_iaps_enabled"] = true,
        ["frontpage_icon_enabled"] = true,
        ["24_hour_fastforward_pack_sku"] = "pack.fastforward.5",
        ["7_day_fastforward_pack_sku"] = "pack.fastforward.20",
        ["15_day_fastforward_pack_sku"] = "pack.fastforward.50",
        ["30_day_fastforward_pack_sku"] = "pack.fastforward.100",
        ["24_hour_fastforward_pack_items"] = "fastforward.24,LP.10",
        ["7_day_fastforward_pack_items"] = "fastforward.168,LP.75",
        ["15_day_fastforward_pack_items"] = "fastforward.360,LP.650",
        ["30_day_fastforward_pack_items"] = "fastforward.720,LP.1350",
    };

    public static ResourceGroup WelcomeBack() => new()
    {
        ["welcome_back_options"] = "lp",
        ["ad_multiplier"] = 2,
        ["lp_multiplier"] = 4,
        ["lp_cost"] = 4,
    };

    public static ResourceGroup TesterMode() => new()
    {
        ["property_editor"] = false,
        ["tutorial_killswitch_enabled"] = false,
    };
}
